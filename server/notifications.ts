import { EXCEPTION_NO_OTHER_ADMINISTRATOR } from '@/data/api/exceptions';
import { BADGE_TYPE_NOTIFICATION } from '@/data/records/badge';
import { ADMIN_ROLE_TYPE, MEMBER_NETWORK_ROLE_TYPE, MEMBER_ROLE_TYPE, type RoleType } from '@/data/records/membership';
import type { NotificationOf, NotificationType } from '@/data/records/notification';
import type { NotificationSettings } from '@/data/records/notificationSettings';
import { capitalize } from '@/data/texts/texts';
import { getSettingArea, settingAreas } from '@/features/notifications/rules/settingAreas';
import { getRole, listAdministrators, type RequestContext } from './access';
import type { Data } from './data/data';
import { sendPush } from './pushes';
import { pickFields } from './records';
import { RequestError } from './requestError';
import { createId } from './secrets';

/** The records that a notification refers to, such as `room` and `roomBooking`. Users are referenced by `userRef`. */
export type NotificationDetails<Type extends NotificationType> = Omit<
  NotificationOf<Type>,
  'id' | 'type' | 'createDate' | 'organization' | 'user' | 'membership'
>;

const fieldsReadByApp = [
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
type FieldsReadByApp = Record<(typeof fieldsReadByApp)[number], unknown>;

/**
 * Notifies the administrators of a location of the viewer's action, except for the viewer, administrators who have
 * turned off this type, and those for whom `isFor` returns false. Returns the ids of the notified users. Purchases are
 * only announced once they are paid: see `buy`.
 */
export function notifyAdministrators<Type extends NotificationType>(
  context: RequestContext,
  organizationRef: string,
  type: Type,
  details: NotificationDetails<Type>,
  isFor: (userRef: string) => boolean = () => true,
): string[] {
  const { data, viewer } = context;
  const role = getRole(context, organizationRef);
  const recipients = listAdministrators(data, organizationRef)
    .map(({ userRef }) => userRef)
    .filter((userRef) => userRef !== viewer?.userRef && isFor(userRef))
    .filter((userRef) => isNotificationEnabled(getNotificationSettings(data, userRef), type, role));
  if (recipients.length === 0) return [];

  data.notifications.unshift({
    id: createId(),
    type,
    createDate: new Date().toISOString(),
    organizationRef,
    userRef: viewer?.userRef,
    recipients,
    details: pickNotificationDetails(details),
  });
  for (const userRef of recipients) {
    data.badges.push({ type: BADGE_TYPE_NOTIFICATION, organizationRef, userRef });
    const title = data.organizations.find(({ id }) => id === organizationRef)?.title ?? '';
    sendPush(data, userRef, { title, body: 'You have a new notification.', payload: { type: 'NOTIFICATION_PUSH' } });
  }
  return recipients;
}

/** Error for reports of posts and users that no other administrator can review. */
export const createNoOtherAdministratorError = () =>
  new RequestError(EXCEPTION_NO_OTHER_ADMINISTRATOR, 'There is no other administrator.', 404);

/** Reduces the records of a notification to the fields that the app reads. */
export const pickNotificationDetails = (details: object) =>
  Object.fromEntries(
    Object.entries(details).map(([name, record]) => [name, pickFields<FieldsReadByApp>(record, fieldsReadByApp)]),
  );

const actorNamesByRole: Record<RoleType, string> = {
  [ADMIN_ROLE_TYPE]: 'Admin',
  [MEMBER_ROLE_TYPE]: 'Member',
  [MEMBER_NETWORK_ROLE_TYPE]: 'NetworkMember',
};

/**
 * Whether a notification type is turned on. The settings `{ roomBooking: { deleted, createdByMember } }` apply to the
 * type `roomBookingDeleted`, and to `roomBookingCreated` if a member has triggered it.
 */
function isNotificationEnabled(
  settings: NotificationSettings,
  type: NotificationType,
  role: RoleType | undefined,
): boolean {
  const names = [type, `${type}By${role ? actorNamesByRole[role] : 'Public'}`];
  return !Object.entries(settings).some(([area, switches]) =>
    Object.entries(switches).some(([event, isOn]) => isOn === false && names.includes(area + capitalize(event))),
  );
}

/** All notifications are turned on by default. */
const defaultSettings = Object.fromEntries(
  Object.keys(settingAreas)
    .map(getSettingArea)
    .map(({ area, sections }) => {
      const events = sections.flatMap(({ switches }) => Object.keys(switches));
      return [area, Object.fromEntries(events.map((event) => [event, true]))];
    }),
) as object as NotificationSettings;

export const getNotificationSettings = ({ notificationSettings }: Data, userRef: string): NotificationSettings =>
  notificationSettings.get(userRef) ?? defaultSettings;
