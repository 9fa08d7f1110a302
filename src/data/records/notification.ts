import type { Company } from './company';
import type { Membership } from './membership';
import type { Organization } from './organization';
import type { User } from './user';

export const NOTIFICATION_TYPE_APPLICATION_CREATED = 'applicationCreated';
export const NOTIFICATION_TYPE_COMPANY_PLAN_PURCHASED = 'companyPlanPurchased';
export const NOTIFICATION_TYPE_CREDIT_OPTION_PURCHASED = 'creditOptionPurchased';
export const NOTIFICATION_TYPE_DESK_BOOKING_CREATED = 'deskBookingCreated';
export const NOTIFICATION_TYPE_DESK_BOOKING_DELETED = 'deskBookingDeleted';
export const NOTIFICATION_TYPE_EVENT_TICKET_CREATED = 'eventTicketCreated';
export const NOTIFICATION_TYPE_EVENT_TICKET_DELETED = 'eventTicketDeleted';
export const NOTIFICATION_TYPE_GCAL_EVENT_RECURRING_SYNC_FAILED = 'gcalEventRecurringSyncFailed';
export const NOTIFICATION_TYPE_GCAL_EVENT_SYNC_FAILED = 'gcalEventSyncFailed';
export const NOTIFICATION_TYPE_GOOGLE_DISCONNECTED = 'googleDisconnected';
export const NOTIFICATION_TYPE_INVOICE_PAYMENT_FAILED = 'invoicePaymentFailed';
export const NOTIFICATION_TYPE_INVOICE_PAYMENT_SUCCEEDED = 'invoicePaymentSucceeded';
export const NOTIFICATION_TYPE_MAILCHIMP_DISCONNECTED = 'mailchimpDisconnected';
export const NOTIFICATION_TYPE_MEMBERSHIP_PLAN_PURCHASED = 'membershipPlanPurchased';
export const NOTIFICATION_TYPE_MEMBERSHIP_REMOVED_FROM_COMPANY = 'membershipRemovedFromCompany';
export const NOTIFICATION_TYPE_ORDER_CREATED = 'orderCreated';
export const NOTIFICATION_TYPE_ROOM_BOOKING_CREATED = 'roomBookingCreated';
export const NOTIFICATION_TYPE_ROOM_BOOKING_DELETED = 'roomBookingDeleted';
export const NOTIFICATION_TYPE_ROOM_GCAL_DISCONNECTED = 'roomGcalDisconnected';
export const NOTIFICATION_TYPE_USER_REPORTED = 'userReported';

interface WithId {
  id: string;
}
interface WithTitle {
  title: string;
}
interface Invoice extends WithId {
  amount: number;
  currencyCode: string;
  companyRef?: string | null;
  userRef?: string | null;
}
/** An event in the connected Google calendar. */
interface CalendarEvent {
  htmlLink: string;
  startDate: string;
  endDate: string;
}

/** Additional fields of each notification type. */
interface NotificationDetailsByType {
  [NOTIFICATION_TYPE_APPLICATION_CREATED]: { application: WithId; benefit: WithTitle };
  [NOTIFICATION_TYPE_COMPANY_PLAN_PURCHASED]: { plan: WithTitle };
  [NOTIFICATION_TYPE_CREDIT_OPTION_PURCHASED]: { creditOption: { amount: number }; transaction: WithId };
  [NOTIFICATION_TYPE_DESK_BOOKING_CREATED]: { desk: WithTitle; deskBooking: WithId };
  [NOTIFICATION_TYPE_DESK_BOOKING_DELETED]: { desk: WithTitle; deskBooking: WithId };
  [NOTIFICATION_TYPE_EVENT_TICKET_CREATED]: { event: WithTitle; eventTicket: WithId };
  [NOTIFICATION_TYPE_EVENT_TICKET_DELETED]: { event: WithTitle; eventTicket: WithId };
  [NOTIFICATION_TYPE_GCAL_EVENT_RECURRING_SYNC_FAILED]: { event: CalendarEvent; room: WithTitle };
  [NOTIFICATION_TYPE_GCAL_EVENT_SYNC_FAILED]: { event: CalendarEvent; room: WithTitle };
  [NOTIFICATION_TYPE_GOOGLE_DISCONNECTED]: { error: { message: string } };
  [NOTIFICATION_TYPE_INVOICE_PAYMENT_FAILED]: { invoice: Invoice };
  [NOTIFICATION_TYPE_INVOICE_PAYMENT_SUCCEEDED]: { invoice: Invoice };
  [NOTIFICATION_TYPE_MAILCHIMP_DISCONNECTED]: { error: { message: string } };
  [NOTIFICATION_TYPE_MEMBERSHIP_PLAN_PURCHASED]: { plan: WithTitle };
  [NOTIFICATION_TYPE_MEMBERSHIP_REMOVED_FROM_COMPANY]: {
    membershipRemoved: Pick<Membership, 'id' | 'organizationRef'>;
    userRemoved: User;
  };
  [NOTIFICATION_TYPE_ORDER_CREATED]: { order: WithId; product: WithTitle; productOption?: WithTitle };
  [NOTIFICATION_TYPE_ROOM_BOOKING_CREATED]: { room: WithTitle; roomBooking: WithId };
  [NOTIFICATION_TYPE_ROOM_BOOKING_DELETED]: { room: WithTitle; roomBooking: WithId };
  [NOTIFICATION_TYPE_ROOM_GCAL_DISCONNECTED]: { room: WithId & WithTitle };
  [NOTIFICATION_TYPE_USER_REPORTED]: { userReported: User };
}

export type NotificationType = keyof NotificationDetailsByType;

/** A notification for administrators about something that happened at their location. */
export type NotificationOf<Type extends NotificationType> = {
  id: string;
  type: Type;
  createDate: string;
  organization: Pick<Organization, 'id' | 'timezoneId' | 'title'>;
  /** The cause of the notification: a member, a company, or neither for a third-party service. */
  user?: User;
  membership?: Pick<Membership, 'id' | 'organizationRef'>;
  company?: Pick<Company, 'id' | 'title' | 'organizationRef'>;
} & NotificationDetailsByType[Type];

export type Notification = { [Type in NotificationType]: NotificationOf<Type> }[NotificationType];
