import type { ReactNode } from 'react';
import type { IntlShape } from 'react-intl';
import { formatWholeDays, getInterval } from '@/data/dates/intervals';
import { formatCredits } from '@/data/money/prices';
import * as types from '@/data/records/notification';
import { getUserFullNameOrDeleted } from '@/data/texts/names';
import { ActionLinkPrimary } from '@/ui/buttons/ActionLinkPrimary';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { openURLEmbedded } from '@/ui/navigation/openURL';
import type { Navigation } from '@/ui/navigation/useNavigation';

interface NotificationDescription {
  /** Continues the sentence after the name of the user who acted. Example: "booked Lighthouse". */
  text: ReactNode;
  /** Opened by a tap. */
  href?: string;
  onTap?: () => void;
}

interface DescribeOptions {
  intl: IntlShape;
  navigation: Pick<Navigation, 'navigate'>;
  now: number;
}

const getCompanyLink = (organizationId: string, companyId: string) =>
  getPageLink('/suite/organizations/:organizationId/community/companies/:companyId', { organizationId, companyId });
const getMemberLink = (organizationId: string, membershipSelectedId: string | number) =>
  getPageLink('/suite/organizations/:organizationId/community/users/:membershipSelectedId', {
    organizationId,
    membershipSelectedId,
  });
const getDeskBookingLink = (organizationId: string, deskBookingId: string) =>
  getPageLink('/suite/organizations/:organizationId/desks/booking/:deskBookingId', { organizationId, deskBookingId });
const getRoomBookingLink = (organizationId: string, bookingId: string) =>
  getPageLink('/suite/organizations/:organizationId/rooms/booking/:bookingId', { organizationId, bookingId });
const getInvoiceLink = (organizationId: string, billId: string) =>
  getPageLink('/suite/organizations/:organizationId/community/bills/:billId', { organizationId, billId });

const formatAmount = ({ intl }: DescribeOptions, { amount, currencyCode }: { amount: number; currencyCode: string }) =>
  intl.formatNumber(amount, { style: 'currency', currency: currencyCode });

const formatDisconnection = ({ intl }: DescribeOptions, organizationTitle: string, errorMessage: string) =>
  intl.formatMessage(
    { defaultMessage: 'was disconnected at {organizationTitle} due to an error "{errorMessage}"' },
    { organizationTitle, errorMessage },
  );

/** Text and link of each notification type. */
const descriptionGettersByType: {
  [Type in types.NotificationType]: (
    notification: types.NotificationOf<Type>,
    tools: DescribeOptions,
  ) => NotificationDescription;
} = {
  [types.NOTIFICATION_TYPE_APPLICATION_CREATED]: ({ application, benefit }, { intl, navigation }) => ({
    text: intl.formatMessage({ defaultMessage: 'applied for {benefit}' }, { benefit: benefit.title }),
    onTap: () => navigation.navigate('ModalOrganizationBenefitApplication', { applicationId: application.id }),
  }),
  [types.NOTIFICATION_TYPE_COMPANY_PLAN_PURCHASED]: ({ company, organization, plan }, { intl }) => ({
    text: intl.formatMessage({ defaultMessage: 'subscribed to {planTitle}' }, { planTitle: plan.title }),
    href: company && getCompanyLink(organization.id, company.id),
  }),
  [types.NOTIFICATION_TYPE_CREDIT_OPTION_PURCHASED]: (
    { creditOption, organization, transaction },
    { intl, navigation },
  ) => ({
    text: intl.formatMessage(
      { defaultMessage: 'purchased {creditOption}' },
      { creditOption: formatCredits(creditOption.amount) },
    ),
    onTap: () =>
      navigation.navigate('ModalOrganizationTransaction', {
        transactionCreditsId: transaction.id,
        organizationId: organization.id,
      }),
  }),
  [types.NOTIFICATION_TYPE_DESK_BOOKING_CREATED]: ({ desk, deskBooking, organization }, { intl }) => ({
    text: intl.formatMessage({ defaultMessage: 'booked {desk}' }, { desk: desk.title }),
    href: getDeskBookingLink(organization.id, deskBooking.id),
  }),
  [types.NOTIFICATION_TYPE_DESK_BOOKING_DELETED]: ({ desk, deskBooking, organization }, { intl }) => ({
    text: intl.formatMessage({ defaultMessage: 'canceled the {desk} booking' }, { desk: desk.title }),
    href: getDeskBookingLink(organization.id, deskBooking.id),
  }),
  [types.NOTIFICATION_TYPE_EVENT_TICKET_CREATED]: ({ event, eventTicket }, { intl, navigation }) => ({
    text: intl.formatMessage({ defaultMessage: 'joined {event}' }, { event: event.title }),
    onTap: () => navigation.navigate('ModalOrganizationEventTicket', { eventTicketId: eventTicket.id }),
  }),
  [types.NOTIFICATION_TYPE_EVENT_TICKET_DELETED]: ({ event, eventTicket }, { intl, navigation }) => ({
    text: intl.formatMessage({ defaultMessage: 'canceled the ticket for {event}' }, { event: event.title }),
    onTap: () => navigation.navigate('ModalOrganizationEventTicket', { eventTicketId: eventTicket.id }),
  }),
  [types.NOTIFICATION_TYPE_GCAL_EVENT_RECURRING_SYNC_FAILED]: ({ event, room }, { intl }) => ({
    text: intl.formatMessage(
      { defaultMessage: 'failed to create a recurring booking in {room}' },
      { room: room.title },
    ),
    onTap: () => openURLEmbedded(event.htmlLink),
  }),
  [types.NOTIFICATION_TYPE_GCAL_EVENT_SYNC_FAILED]: ({ event, organization, room }, { intl, now }) => {
    const time = { ...event, intl, now, timezoneId: organization.timezoneId };
    const days = formatWholeDays(time);
    return {
      text: days
        ? intl.formatMessage(
            { defaultMessage: 'failed to create a booking in {room} because another one exists ({days})' },
            { room: room.title, days },
          )
        : intl.formatMessage(
            { defaultMessage: 'failed to create a booking in {room} because another one exists at {interval}' },
            { room: room.title, interval: getInterval(time) },
          ),
      onTap: () => openURLEmbedded(event.htmlLink),
    };
  },
  [types.NOTIFICATION_TYPE_GOOGLE_DISCONNECTED]: ({ error, organization }, tools) => ({
    text: formatDisconnection(tools, organization.title, error.message),
    href: getPageLink('/suite/organizations/:organizationId/settings/integrations/gcal', {
      organizationId: organization.id,
    }),
  }),
  [types.NOTIFICATION_TYPE_INVOICE_PAYMENT_FAILED]: ({ invoice, organization }, tools) => ({
    text: tools.intl.formatMessage(
      { defaultMessage: 'failed to pay {amount} for an invoice' },
      { amount: formatAmount(tools, invoice) },
    ),
    href: getInvoiceLink(organization.id, invoice.id),
  }),
  [types.NOTIFICATION_TYPE_INVOICE_PAYMENT_SUCCEEDED]: ({ invoice, organization }, tools) => ({
    text: tools.intl.formatMessage(
      { defaultMessage: 'paid {amount} for an invoice' },
      { amount: formatAmount(tools, invoice) },
    ),
    href: getInvoiceLink(organization.id, invoice.id),
  }),
  [types.NOTIFICATION_TYPE_MAILCHIMP_DISCONNECTED]: ({ error, organization }, tools) => ({
    text: formatDisconnection(tools, organization.title, error.message),
    href: getPageLink('/suite/organizations/:organizationId/settings/integrations/mailchimp', {
      organizationId: organization.id,
    }),
  }),
  [types.NOTIFICATION_TYPE_MEMBERSHIP_PLAN_PURCHASED]: ({ membership, organization, plan }, { intl }) => ({
    text: intl.formatMessage({ defaultMessage: 'subscribed to {planTitle}' }, { planTitle: plan.title }),
    href: membership && getMemberLink(organization.id, membership.id),
  }),
  [types.NOTIFICATION_TYPE_MEMBERSHIP_REMOVED_FROM_COMPANY]: (
    { company, membershipRemoved, userRemoved },
    { intl },
  ) => {
    const href = getMemberLink(membershipRemoved.organizationRef, membershipRemoved.id);
    return {
      text: intl.formatMessage(
        { defaultMessage: 'removed {user} from {company}' },
        {
          user: (
            <ActionLinkPrimary key="user" href={href}>
              {getUserFullNameOrDeleted({ intl, user: userRemoved })}
            </ActionLinkPrimary>
          ),
          company: company ? (
            <ActionLinkPrimary key="company" href={getCompanyLink(company.organizationRef, company.id)}>
              {company.title}
            </ActionLinkPrimary>
          ) : (
            intl.formatMessage({ defaultMessage: 'Deleted Company' })
          ),
        },
      ),
      href,
    };
  },
  [types.NOTIFICATION_TYPE_ORDER_CREATED]: ({ order, product, productOption }, { intl, navigation }) => ({
    text: productOption
      ? intl.formatMessage(
          { defaultMessage: 'purchased {product} ({productOption})' },
          { product: product.title, productOption: productOption.title },
        )
      : intl.formatMessage({ defaultMessage: 'purchased {product}' }, { product: product.title }),
    onTap: () => navigation.navigate('ModalOrganizationProductOrder', { orderId: order.id }),
  }),
  [types.NOTIFICATION_TYPE_ROOM_BOOKING_CREATED]: ({ organization, room, roomBooking }, { intl }) => ({
    text: intl.formatMessage({ defaultMessage: 'booked {room}' }, { room: room.title }),
    href: getRoomBookingLink(organization.id, roomBooking.id),
  }),
  [types.NOTIFICATION_TYPE_ROOM_BOOKING_DELETED]: ({ organization, room, roomBooking }, { intl }) => ({
    text: intl.formatMessage({ defaultMessage: 'canceled the {room} booking' }, { room: room.title }),
    href: getRoomBookingLink(organization.id, roomBooking.id),
  }),
  [types.NOTIFICATION_TYPE_ROOM_GCAL_DISCONNECTED]: ({ organization, room }, { intl }) => ({
    text: intl.formatMessage({ defaultMessage: 'was disconnected for {roomTitle}.' }, { roomTitle: room.title }),
    href: getPageLink('/suite/organizations/:organizationId/rooms/:roomId', {
      organizationId: organization.id,
      roomId: room.id,
    }),
  }),
  [types.NOTIFICATION_TYPE_USER_REPORTED]: ({ userReported }, { intl }) => ({
    text: intl.formatMessage(
      { defaultMessage: 'reported {user}' },
      { user: getUserFullNameOrDeleted({ intl, user: userReported }) },
    ),
    href: getPageLink('/suite/profile/:userId', { userId: userReported.id }),
  }),
};

/** Returns undefined for types that this version of the app doesn't support, and for invoices without a payer. */
export function describeNotification(
  notification: types.Notification,
  tools: DescribeOptions,
): NotificationDescription | undefined {
  if (!Object.hasOwn(descriptionGettersByType, notification.type)) return undefined;
  if ('invoice' in notification && !notification.invoice.companyRef && !notification.invoice.userRef) return undefined;
  return (
    descriptionGettersByType[notification.type] as (
      notification: types.Notification,
      tools: DescribeOptions,
    ) => NotificationDescription
  )(notification, tools);
}
