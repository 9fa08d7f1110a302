import { EXCEPTION_NO_OTHER_ADMINISTRATOR } from '@/data/api/exceptions';
import { BADGE_TYPE_NOTIFICATION } from '@/data/records/badge';
import { ADMIN_ROLE_TYPE, MEMBER_NETWORK_ROLE_TYPE, MEMBER_ROLE_TYPE, type RoleType } from '@/data/records/membership';
import {
  NOTIFICATION_TYPE_APPLICATION_CREATED,
  NOTIFICATION_TYPE_CREDIT_OPTION_PURCHASED,
  NOTIFICATION_TYPE_DESK_BOOKING_CREATED,
  NOTIFICATION_TYPE_DESK_BOOKING_DELETED,
  NOTIFICATION_TYPE_EVENT_TICKET_CREATED,
  NOTIFICATION_TYPE_EVENT_TICKET_DELETED,
  NOTIFICATION_TYPE_INVOICE_PAYMENT_FAILED,
  NOTIFICATION_TYPE_INVOICE_PAYMENT_SUCCEEDED,
  NOTIFICATION_TYPE_ORDER_CREATED,
  NOTIFICATION_TYPE_ROOM_BOOKING_CREATED,
  NOTIFICATION_TYPE_ROOM_BOOKING_DELETED,
  type NotificationOf,
  type NotificationType,
} from '@/data/records/notification';
import type { NotificationSettings } from '@/data/records/notificationSettings';
import { type Asking, getRole, listAdministrators } from './access';
import type { Data } from './data/data';
import { sendPush } from './pushes';
import { pickFields } from './records';
import { Refusal } from './refusal';
import { createId } from './secrets';

/** What the app reads of a notification beside who acted, where and when; people in it by their ids. */
export type NotificationDetails<Type extends NotificationType> = Omit<
  NotificationOf<Type>,
  'id' | 'type' | 'createDate' | 'organization' | 'user' | 'membership'
>;

const readFields = [
  'id',
  'title',
  'organizationRef',
  'amount',
  'currencyCode',
  'companyRef',
  'userRef',
  'htmlLink',
  'startDate',
  'endDate',
  'message',
] as const;
type ReadFields = Record<(typeof readFields)[number], unknown>;

/**
 * Tells the administrators of a location what somebody did there, unless it was they, or they don't want to hear of it.
 * What was bought is told once it is paid: see `buy`. Answers who hears of it. Some things are none of everybody's
 * business, or known to them: `isFor` says whose they are.
 */
export function notify<Type extends NotificationType>(
  asking: Asking,
  organizationRef: string,
  type: Type,
  details: NotificationDetails<Type>,
  isFor: (userRef: string) => boolean = () => true,
): string[] {
  const { data, viewer } = asking;
  const role = getRole(asking, organizationRef);
  const recipients = listAdministrators(data, organizationRef)
    .map(({ userRef }) => userRef)
    .filter((userRef) => userRef !== viewer?.userRef && isFor(userRef))
    .filter((userRef) => isWanted(getNotificationSettings(data, userRef), type, role));
  if (recipients.length === 0) return [];

  data.notifications.unshift({
    id: createId(),
    type,
    createDate: new Date().toISOString(),
    organizationRef,
    userRef: viewer?.userRef,
    recipients,
    details: pickDetails(details),
  });
  for (const userRef of recipients) {
    data.badges.push({ type: BADGE_TYPE_NOTIFICATION, organizationRef, userRef });
    const title = data.organizations.find(({ id }) => id === organizationRef)?.title ?? '';
    sendPush(data, userRef, { title, body: 'Something happened here.', payload: { type: 'NOTIFICATION_PUSH' } });
  }
  return recipients;
}

/** For whoever reports something that nobody else can look at. */
export const nobodyHears = () => new Refusal(EXCEPTION_NO_OTHER_ADMINISTRATOR, 'There is no other administrator.', 404);

/** Of the records that a notification is about, what is read of them. */
export const pickDetails = (details: object) =>
  Object.fromEntries(
    Object.entries(details).map(([name, record]) => [name, pickFields<ReadFields>(record, readFields)]),
  );

type Switch = { [Area in keyof NotificationSettings]: [Area, event: string] }[keyof NotificationSettings];

/** The kinds that administrators can switch off. An event that ends in "By" has a switch for each kind of person. */
const switches: Partial<Record<NotificationType, Switch>> = {
  [NOTIFICATION_TYPE_APPLICATION_CREATED]: ['application', 'createdBy'],
  [NOTIFICATION_TYPE_CREDIT_OPTION_PURCHASED]: ['creditOption', 'purchasedBy'],
  [NOTIFICATION_TYPE_DESK_BOOKING_CREATED]: ['deskBooking', 'createdBy'],
  [NOTIFICATION_TYPE_DESK_BOOKING_DELETED]: ['deskBooking', 'deleted'],
  [NOTIFICATION_TYPE_EVENT_TICKET_CREATED]: ['eventTicket', 'createdBy'],
  [NOTIFICATION_TYPE_EVENT_TICKET_DELETED]: ['eventTicket', 'deleted'],
  [NOTIFICATION_TYPE_INVOICE_PAYMENT_FAILED]: ['invoice', 'paymentFailed'],
  [NOTIFICATION_TYPE_INVOICE_PAYMENT_SUCCEEDED]: ['invoice', 'paymentSucceeded'],
  [NOTIFICATION_TYPE_ORDER_CREATED]: ['order', 'createdBy'],
  [NOTIFICATION_TYPE_ROOM_BOOKING_CREATED]: ['roomBooking', 'createdBy'],
  [NOTIFICATION_TYPE_ROOM_BOOKING_DELETED]: ['roomBooking', 'deleted'],
};

const actors: Record<RoleType, string> = {
  [ADMIN_ROLE_TYPE]: 'Admin',
  [MEMBER_ROLE_TYPE]: 'Member',
  [MEMBER_NETWORK_ROLE_TYPE]: 'NetworkMember',
};

function isWanted(settings: NotificationSettings, type: NotificationType, role: RoleType | undefined): boolean {
  const [area, event = ''] = switches[type] ?? [];
  if (!area) return true;
  const name = event.endsWith('By') ? event + (role ? actors[role] : 'Public') : event;
  const values: Record<string, boolean | undefined> = settings[area];
  return values[name] !== false;
}

const createdByAnybody = {
  createdByAdmin: true,
  createdByMember: true,
  createdByNetworkMember: true,
  createdByPublic: true,
};

/** Everybody starts with all of them. */
const firstSettings = {
  application: createdByAnybody,
  creditOption: { purchasedByAdmin: true, purchasedByMember: true },
  deskBooking: { ...createdByAnybody, deleted: true },
  eventTicket: { ...createdByAnybody, deleted: true },
  invoice: { paymentSucceeded: true, paymentFailed: true },
  order: createdByAnybody,
  roomBooking: { ...createdByAnybody, deleted: true },
} satisfies NotificationSettings;

export const getNotificationSettings = ({ notificationSettings }: Data, userRef: string): NotificationSettings =>
  notificationSettings.get(userRef) ?? firstSettings;
