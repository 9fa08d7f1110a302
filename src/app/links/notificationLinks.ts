import { isNotFoundError } from '@/data/api/apiError';
import { getPayloadAction } from '@/data/records/getPayloadAction';
import type { PushPayload, PushType } from '@/data/records/pushPayload';
import type { PushMessage } from '@/platform/pushMessages/types';
import { getPageLink } from '@/ui/navigation/getPageLink';
import type { PagePattern, PathParameters } from '@/ui/navigation/pages';

type GetLink = (payload: PushPayload) => string | undefined;

/** Pages whose path parameters are all fields of a push. */
type PushTargetPage = {
  [Page in PagePattern]: keyof PathParameters<Page> extends keyof PushPayload | 'bookingId' ? Page : never;
}[PagePattern];

const createLinkGetter =
  (page: PushTargetPage, filter?: 'transactionId'): GetLink =>
  (payload) => {
    const parameters = { ...payload, bookingId: payload.roomBookingId };
    return getPageLink<PagePattern>(page, parameters as never, filter && { [filter]: payload[filter] });
  };

const getPostLink = createLinkGetter('/suite/organizations/:organizationId/feed/activities/:activityId');
const getInvoiceLink = createLinkGetter('/suite/organizations/:organizationId/membership/bills/:billId');
const roomBooking = createLinkGetter('/suite/organizations/:organizationId/rooms/booking/:bookingId');
const getCompanyPlanLink = createLinkGetter('/suite/organizations/:organizationId/membership/company/plan');
const getMemberPlanLink = createLinkGetter('/suite/organizations/:organizationId/membership/member/plan');

/** The page for each type of push. */
const linkGettersByType: Record<PushType, GetLink> = {
  BILL_AUTO_CHARGE_FAILED_PUSH: getInvoiceLink,
  BILL_AUTO_CHARGE_REMINDER_PUSH: getInvoiceLink,
  BILL_AUTO_CHARGE_SUCCEEDED_PUSH: getInvoiceLink,
  BOOKING_END_PUSH: roomBooking,
  BOOKING_START_PUSH: roomBooking,
  CHAT_MESSAGE_PUSH: createLinkGetter('/suite/chats/:userId'),
  COMPANY_PLAN_ASSIGNED_PUSH: getCompanyPlanLink,
  COMPANY_PLAN_EXPIRATION_REMINDER_PUSH: getCompanyPlanLink,
  COMPANY_SUBSCRIPTION_EXPIRED_PUSH: getCompanyPlanLink,
  COMPANY_SUBSCRIPTION_RENEWED_PUSH: getCompanyPlanLink,
  CREDITS_COMPANY_PUSH: createLinkGetter(
    '/suite/organizations/:organizationId/membership/company/credits',
    'transactionId',
  ),
  CREDITS_MEMBERSHIP_PUSH: createLinkGetter(
    '/suite/organizations/:organizationId/membership/member/credits',
    'transactionId',
  ),
  // Only use the path, regardless of the host.
  DEEP_LINK_PUSH: ({ route }) => route?.replace(/^(https?:\/\/[^/]*|[a-z][a-z\d+.-]*:)?\/*/i, '/'),
  DESK_BOOKING_PUSH: createLinkGetter('/suite/organizations/:organizationId/desks/booking/:deskBookingId'),
  EVENT_PUSH: createLinkGetter('/suite/organizations/:organizationId/events/:eventId'),
  INVOICE_FINALIZE_PUSH: getInvoiceLink,
  INVOICE_PAYMENT_REMINDER_PUSH: getInvoiceLink,
  INVOICE_VOIDED_PUSH: getInvoiceLink,
  MEMBERSHIP_PLAN_ASSIGNED_PUSH: getMemberPlanLink,
  MEMBERSHIP_PLAN_EXPIRATION_REMINDER_PUSH: getMemberPlanLink,
  MEMBERSHIP_REQUEST_PUSH: createLinkGetter(
    '/suite/organizations/:organizationId/community/requests/:membershipRequestId',
  ),
  MEMBERSHIP_SUBSCRIPTION_EXPIRED_PUSH: getMemberPlanLink,
  MEMBERSHIP_SUBSCRIPTION_RENEWED_PUSH: getMemberPlanLink,
  NOTIFICATION_PUSH: createLinkGetter('/suite/notifications'),
  ROOM_BOOKING_PUSH: roomBooking,
  STREAM_POST_COMMENT_PUSH: getPostLink,
  STREAM_POST_PUSH: getPostLink,
  TICKET_PUSH: createLinkGetter('/suite/organizations/:organizationId/support/:ticketId'),
  VISIT_CHECK_IN_PUSH: createLinkGetter('/suite/organizations/:organizationId/visitors/:visitId'),
  VISIT_REQUEST_PUSH: createLinkGetter('/suite/organizations/:organizationId/visitors/requests/:visitRequestId'),
};

/** Returns the link for a push. Undefined if the type is unknown or a field is missing. */
export function getPushNotificationUrl(payload: PushPayload): string | undefined {
  try {
    // Newer servers may send unknown types.
    return linkGettersByType[payload.type]?.(payload);
  } catch (error) {
    // `getPageLink` throws this error if a path parameter is missing.
    if (isNotFoundError(error)) return undefined;
    throw error;
  }
}

export function getUrlFromNotification(notification: PushMessage | undefined): string | undefined {
  const payload = getPayloadAction(notification?.data);
  return payload && getPushNotificationUrl(payload);
}
