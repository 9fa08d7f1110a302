/** All types of push notifications. Each opens a page of the app. */
export type PushType =
  | 'BILL_AUTO_CHARGE_FAILED_PUSH'
  | 'BILL_AUTO_CHARGE_REMINDER_PUSH'
  | 'BILL_AUTO_CHARGE_SUCCEEDED_PUSH'
  | 'BOOKING_END_PUSH'
  | 'BOOKING_START_PUSH'
  | 'CHAT_MESSAGE_PUSH'
  | 'COMPANY_PLAN_ASSIGNED_PUSH'
  | 'COMPANY_PLAN_EXPIRATION_REMINDER_PUSH'
  | 'COMPANY_SUBSCRIPTION_EXPIRED_PUSH'
  | 'COMPANY_SUBSCRIPTION_RENEWED_PUSH'
  | 'CREDITS_COMPANY_PUSH'
  | 'CREDITS_MEMBERSHIP_PUSH'
  | 'DEEP_LINK_PUSH'
  | 'DESK_BOOKING_PUSH'
  | 'EVENT_PUSH'
  | 'INVOICE_FINALIZE_PUSH'
  | 'INVOICE_PAYMENT_REMINDER_PUSH'
  | 'INVOICE_VOIDED_PUSH'
  | 'MEMBERSHIP_PLAN_ASSIGNED_PUSH'
  | 'MEMBERSHIP_PLAN_EXPIRATION_REMINDER_PUSH'
  | 'MEMBERSHIP_REQUEST_PUSH'
  | 'MEMBERSHIP_SUBSCRIPTION_EXPIRED_PUSH'
  | 'MEMBERSHIP_SUBSCRIPTION_RENEWED_PUSH'
  | 'NOTIFICATION_PUSH'
  | 'ROOM_BOOKING_PUSH'
  | 'STREAM_POST_COMMENT_PUSH'
  | 'STREAM_POST_PUSH'
  | 'TICKET_PUSH'
  | 'VISIT_CHECK_IN_PUSH'
  | 'VISIT_REQUEST_PUSH';

type PushField =
  | 'route'
  | 'organizationId'
  | 'activityId'
  | 'billId'
  | 'deskBookingId'
  | 'eventId'
  | 'membershipRequestId'
  | 'roomBookingId'
  | 'ticketId'
  | 'transactionId'
  | 'userId'
  | 'visitId'
  | 'visitRequestId';

/** Data of a push notification. Each type has only the fields that its page needs. */
export interface PushPayload extends Partial<Record<PushField, string>> {
  type: PushType;
}
