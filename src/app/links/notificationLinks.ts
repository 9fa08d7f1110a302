import { isGone } from '@/data/api/apiError';
import { getPayloadAction } from '@/data/helpers/getPayloadAction';
import type { PushPayload, PushType } from '@/data/records/pushPayload';
import type { PushMessage } from '@/platform/pushMessages/types';
import { pageLink } from '@/ui/navigation/pageLink';
import type { PagePattern, PathParameters } from '@/ui/navigation/pages';

type GetLink = (payload: PushPayload) => string | undefined;

/** Pages whose path parameters are all fields of a push. */
type PushPage = {
  [Page in PagePattern]: keyof PathParameters<Page> extends keyof PushPayload | 'bookingId' ? Page : never;
}[PagePattern];

const open =
  (page: PushPage, filter?: 'transactionId'): GetLink =>
  (payload) => {
    const parameters = { ...payload, bookingId: payload.roomBookingId };
    return pageLink<PagePattern>(page, parameters as never, filter && { [filter]: payload[filter] });
  };

const post = open('/suite/organizations/:organizationId/feed/activities/:activityId');
const invoice = open('/suite/organizations/:organizationId/membership/bills/:billId');
const roomBooking = open('/suite/organizations/:organizationId/rooms/booking/:bookingId');
const companyPlan = open('/suite/organizations/:organizationId/membership/company/plan');
const memberPlan = open('/suite/organizations/:organizationId/membership/member/plan');

/** The page for each type of push. */
const links: Record<PushType, GetLink> = {
  BILL_AUTO_CHARGE_FAILED_PUSH: invoice,
  BILL_AUTO_CHARGE_REMINDER_PUSH: invoice,
  BILL_AUTO_CHARGE_SUCCEEDED_PUSH: invoice,
  BOOKING_END_PUSH: roomBooking,
  BOOKING_START_PUSH: roomBooking,
  CHAT_MESSAGE_PUSH: open('/suite/chats/:userId'),
  COMPANY_PLAN_ASSIGNED_PUSH: companyPlan,
  COMPANY_PLAN_EXPIRATION_REMINDER_PUSH: companyPlan,
  COMPANY_SUBSCRIPTION_EXPIRED_PUSH: companyPlan,
  COMPANY_SUBSCRIPTION_RENEWED_PUSH: companyPlan,
  CREDITS_COMPANY_PUSH: open('/suite/organizations/:organizationId/membership/company/credits', 'transactionId'),
  CREDITS_MEMBERSHIP_PUSH: open('/suite/organizations/:organizationId/membership/member/credits', 'transactionId'),
  // Only use the path, regardless of the host.
  DEEP_LINK_PUSH: ({ route }) => route?.replace(/^(https?:\/\/[^/]*|[a-z][a-z\d+.-]*:)?\/*/i, '/'),
  DESK_BOOKING_PUSH: open('/suite/organizations/:organizationId/desks/booking/:deskBookingId'),
  EVENT_PUSH: open('/suite/organizations/:organizationId/events/:eventId'),
  INVOICE_FINALIZE_PUSH: invoice,
  INVOICE_PAYMENT_REMINDER_PUSH: invoice,
  INVOICE_VOIDED_PUSH: invoice,
  MEMBERSHIP_PLAN_ASSIGNED_PUSH: memberPlan,
  MEMBERSHIP_PLAN_EXPIRATION_REMINDER_PUSH: memberPlan,
  MEMBERSHIP_REQUEST_PUSH: open('/suite/organizations/:organizationId/community/requests/:membershipRequestId'),
  MEMBERSHIP_SUBSCRIPTION_EXPIRED_PUSH: memberPlan,
  MEMBERSHIP_SUBSCRIPTION_RENEWED_PUSH: memberPlan,
  NOTIFICATION_PUSH: open('/suite/notifications'),
  ROOM_BOOKING_PUSH: roomBooking,
  STREAM_POST_COMMENT_PUSH: post,
  STREAM_POST_PUSH: post,
  TICKET_PUSH: open('/suite/organizations/:organizationId/support/:ticketId'),
  VISIT_CHECK_IN_PUSH: open('/suite/organizations/:organizationId/visitors/:visitId'),
  VISIT_REQUEST_PUSH: open('/suite/organizations/:organizationId/visitors/requests/:visitRequestId'),
};

/** Returns the link for a push. Undefined if the type is unknown or a field is missing. */
export function getPushNotificationUrl(payload: PushPayload): string | undefined {
  try {
    // Newer servers may send unknown types.
    return links[payload.type]?.(payload);
  } catch (error) {
    // `pageLink` throws this error if a path parameter is missing.
    if (isGone(error)) return undefined;
    throw error;
  }
}

export function getUrlFromNotification(notification: PushMessage | undefined): string | undefined {
  const payload = getPayloadAction(notification?.data);
  return payload && getPushNotificationUrl(payload);
}
