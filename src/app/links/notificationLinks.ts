import { getPayloadAction } from '@/data/helpers/getPayloadAction';
import type { PushPayload } from '@/data/records/pushPayload';
import type { PushMessage } from '@/platform/pushMessages/types';
import { pageLink } from '@/ui/navigation/pageLink';

type GetLink = (payload: PushPayload) => string;

const post: GetLink = ({ organizationId, activityId }) =>
  pageLink('/suite/organizations/:organizationId/feed/activities/:activityId', { organizationId, activityId });
const invoice: GetLink = ({ organizationId, billId }) =>
  pageLink('/suite/organizations/:organizationId/membership/bills/:billId', { organizationId, billId });
const roomBooking: GetLink = ({ organizationId, roomBookingId: bookingId }) =>
  pageLink('/suite/organizations/:organizationId/rooms/booking/:bookingId', { organizationId, bookingId });
const companyPlan: GetLink = ({ organizationId }) =>
  pageLink('/suite/organizations/:organizationId/membership/company/plan', { organizationId });
const memberPlan: GetLink = ({ organizationId }) =>
  pageLink('/suite/organizations/:organizationId/membership/member/plan', { organizationId });

/** The page of each type of push; one without a page only brings the app forward. */
const links: Record<string, GetLink | undefined> = {
  BILL_AUTO_CHARGE_FAILED_PUSH: invoice,
  BILL_AUTO_CHARGE_REMINDER_PUSH: invoice,
  BILL_AUTO_CHARGE_SUCCEEDED_PUSH: invoice,
  BOOKING_END_PUSH: roomBooking,
  BOOKING_START_PUSH: roomBooking,
  CHAT_MESSAGE_PUSH: ({ userId }) => pageLink('/suite/chats/:userId', { userId }),
  COMPANY_PLAN_ASSIGNED_PUSH: companyPlan,
  COMPANY_PLAN_EXPIRATION_REMINDER_PUSH: companyPlan,
  COMPANY_SUBSCRIPTION_EXPIRED_PUSH: companyPlan,
  COMPANY_SUBSCRIPTION_RENEWED_PUSH: companyPlan,
  CREDITS_COMPANY_PUSH: ({ organizationId, transactionId }) =>
    pageLink('/suite/organizations/:organizationId/membership/company/credits', { organizationId }, { transactionId }),
  CREDITS_MEMBERSHIP_PUSH: ({ organizationId, transactionId }) =>
    pageLink('/suite/organizations/:organizationId/membership/member/credits', { organizationId }, { transactionId }),
  // Whatever host the address names, the page is one of this app.
  DEEP_LINK_PUSH: ({ route }) => route.replace(/^(https?:\/\/[^/]*|[a-z][a-z\d+.-]*:)?\/*/i, '/'),
  DESK_BOOKING_PUSH: ({ organizationId, deskBookingId }) =>
    pageLink('/suite/organizations/:organizationId/desks/booking/:deskBookingId', { organizationId, deskBookingId }),
  EVENT_PUSH: ({ organizationId, eventId }) =>
    pageLink('/suite/organizations/:organizationId/events/:eventId', { organizationId, eventId }),
  INVOICE_FINALIZE_PUSH: invoice,
  INVOICE_PAYMENT_REMINDER_PUSH: invoice,
  INVOICE_VOIDED_PUSH: invoice,
  MEMBERSHIP_PLAN_ASSIGNED_PUSH: memberPlan,
  MEMBERSHIP_PLAN_EXPIRATION_REMINDER_PUSH: memberPlan,
  MEMBERSHIP_REQUEST_PUSH: ({ organizationId, membershipRequestId }) =>
    pageLink('/suite/organizations/:organizationId/community/requests/:membershipRequestId', {
      organizationId,
      membershipRequestId,
    }),
  MEMBERSHIP_SUBSCRIPTION_EXPIRED_PUSH: memberPlan,
  MEMBERSHIP_SUBSCRIPTION_RENEWED_PUSH: memberPlan,
  NOTIFICATION_PUSH: () => pageLink('/suite/notifications'),
  PRODUCT_UPDATE_PUSH: undefined,
  ROOM_BOOKING_PUSH: roomBooking,
  STREAM_POST_COMMENT_PUSH: post,
  STREAM_POST_PUSH: post,
  TICKET_PUSH: ({ organizationId, ticketId }) =>
    pageLink('/suite/organizations/:organizationId/support/:ticketId', { organizationId, ticketId }),
  VISIT_CHECK_IN_PUSH: ({ organizationId, visitId }) =>
    pageLink('/suite/organizations/:organizationId/visitors/:visitId', { organizationId, visitId }),
  VISIT_REQUEST_PUSH: ({ organizationId, visitRequestId }) =>
    pageLink('/suite/organizations/:organizationId/visitors/requests/:visitRequestId', {
      organizationId,
      visitRequestId,
    }),
};

export const isPushType = (type: unknown) => typeof type === 'string' && Object.hasOwn(links, type);

/** The link to the page that a push is about; none for a type without a page, or when a field is missing. */
export function getPushNotificationUrl(payload: PushPayload): string | undefined {
  try {
    return links[payload.type]?.(payload);
  } catch {
    // The link builder refuses an empty id.
    return undefined;
  }
}

export function getUrlFromNotification(notification: PushMessage): string | undefined {
  const payload = getPayloadAction(notification.data);
  return payload && getPushNotificationUrl(payload);
}
