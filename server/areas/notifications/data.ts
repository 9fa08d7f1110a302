import * as types from '@/data/records/notification';
import type { NotificationSettings } from '@/data/records/notificationSettings';
import { fromNow } from '../../data/clock';
import { getUserRef, type Person } from '../../data/people';
import type { NotificationDetails } from '../../notifications';

type StoredNotification = {
  id: string;
  type: types.NotificationType;
  createDate: string;
  organizationRef: string;
  /** Who acted. */
  userRef?: string;
  recipients: string[];
  details: object;
};

interface NotificationsData {
  /** The newest first. */
  notifications: StoredNotification[];
  /** By person; absent until they change something. */
  notificationSettings: Map<string, NotificationSettings>;
}
declare module '../../data/data' {
  interface Data extends NotificationsData {}
}

const organizationRef = 'harbor-pier';
const DAY = 24 * 60;

/** All kinds, and more than one page. */
export function createData(): NotificationsData {
  const notifications: StoredNotification[] = [];
  const add = <Type extends types.NotificationType>(
    type: Type,
    person: Person | undefined,
    minutesAgo: number,
    details: NotificationDetails<Type>,
  ) =>
    notifications.push({
      id: `notification-${notifications.length + 1}`,
      type,
      createDate: fromNow(-minutesAgo),
      organizationRef,
      userRef: person && getUserRef(person),
      recipients: [getUserRef('anna')],
      details,
    });

  const company = { id: 'brightside', title: 'Brightside Design', organizationRef };
  const calendarEvent = {
    htmlLink: 'https://calendar.google.com/calendar/event?eid=sample',
    startDate: fromNow(-2 * DAY),
    endDate: fromNow(-2 * DAY + 60),
  };

  add(types.NOTIFICATION_TYPE_ROOM_BOOKING_CREATED, 'ben', 12, {
    room: { title: 'Lighthouse' },
    roomBooking: { id: 'room-booking-1' },
  });
  add(types.NOTIFICATION_TYPE_ORDER_CREATED, 'daniel', 50, {
    order: { id: 'order-1' },
    product: { title: 'Lunch Box' },
    productOption: { title: 'Vegetarian' },
  });
  add(types.NOTIFICATION_TYPE_INVOICE_PAYMENT_FAILED, undefined, 3 * 60, {
    company,
    invoice: { id: 'invoice-1', amount: 1249.5, currencyCode: 'EUR', companyRef: company.id },
  });
  add(types.NOTIFICATION_TYPE_EVENT_TICKET_CREATED, 'clara', 5 * 60, {
    event: { title: 'Summer Breakfast on the Pier' },
    eventTicket: { id: 'event-user-1' },
  });
  add(types.NOTIFICATION_TYPE_DESK_BOOKING_CREATED, 'felix', 9 * 60, {
    desk: { title: 'Window Row' },
    deskBooking: { id: 'desk-booking-1' },
  });
  add(types.NOTIFICATION_TYPE_ROOM_BOOKING_DELETED, 'grace', DAY, {
    room: { title: 'Compass' },
    roomBooking: { id: 'room-booking-2' },
  });
  add(types.NOTIFICATION_TYPE_GCAL_EVENT_SYNC_FAILED, undefined, 2 * DAY, {
    event: calendarEvent,
    room: { title: 'Compass' },
  });
  add(types.NOTIFICATION_TYPE_APPLICATION_CREATED, 'jonas', 2 * DAY, {
    application: { id: 'benefit-application-1' },
    benefit: { title: 'Evening Sail' },
  });
  add(types.NOTIFICATION_TYPE_USER_REPORTED, 'elif', 3 * DAY, { userReported: { id: getUserRef('oskar') } });
  add(types.NOTIFICATION_TYPE_CREDIT_OPTION_PURCHASED, 'ben', 3 * DAY, {
    creditOption: { amount: 10 },
    transaction: { id: 'transaction-1' },
  });
  add(types.NOTIFICATION_TYPE_MEMBERSHIP_REMOVED_FROM_COMPANY, 'daniel', 4 * DAY, {
    company,
    membershipRemoved: { id: '7', organizationRef },
    userRemoved: { id: getUserRef('grace') },
  });
  add(types.NOTIFICATION_TYPE_INVOICE_PAYMENT_SUCCEEDED, 'ben', 6 * DAY, {
    invoice: { id: 'invoice-2', amount: 89, currencyCode: 'EUR', userRef: getUserRef('ben') },
  });
  add(types.NOTIFICATION_TYPE_MAILCHIMP_DISCONNECTED, undefined, 8 * DAY, { error: { message: 'API key invalid' } });
  add(types.NOTIFICATION_TYPE_ROOM_GCAL_DISCONNECTED, undefined, 9 * DAY, {
    room: { id: 'room-1', title: 'Lighthouse' },
  });
  add(types.NOTIFICATION_TYPE_GOOGLE_DISCONNECTED, undefined, 9 * DAY, { error: { message: 'Token expired' } });
  add(types.NOTIFICATION_TYPE_GCAL_EVENT_RECURRING_SYNC_FAILED, undefined, 12 * DAY, {
    event: calendarEvent,
    room: { title: 'Lighthouse' },
  });
  add(types.NOTIFICATION_TYPE_COMPANY_PLAN_PURCHASED, 'daniel', 20 * DAY, { company, plan: { title: 'Team Studio' } });
  add(types.NOTIFICATION_TYPE_MEMBERSHIP_PLAN_PURCHASED, 'felix', 35 * DAY, { plan: { title: 'Flex Desk' } });
  add(types.NOTIFICATION_TYPE_EVENT_TICKET_DELETED, 'mei', 40 * DAY, {
    event: { title: 'Summer Breakfast on the Pier' },
    eventTicket: { id: 'event-user-2' },
  });
  add(types.NOTIFICATION_TYPE_DESK_BOOKING_DELETED, 'liam', 41 * DAY, {
    desk: { title: 'Window Row' },
    deskBooking: { id: 'desk-booking-2' },
  });
  for (let day = 42; day < 62; day++)
    add(types.NOTIFICATION_TYPE_ROOM_BOOKING_CREATED, 'hugo', day * DAY, {
      room: { title: 'Compass' },
      roomBooking: { id: 'room-booking-3' },
    });
  return { notifications, notificationSettings: new Map() };
}
