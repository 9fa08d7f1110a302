import type { NotificationSettings } from '@/data/records/notificationSettings';
import { findMembershipOfUser, isAdministrator } from '../../access';
import type { AddAreaRoutes, Call } from '../../api';
import type { Data } from '../../data/data';
import { getNotificationSettings } from '../../notifications';
import { paginate } from '../../paging';
import { serializeUser } from '../../people';
import { isNotDeleted, parseObject, parseString, pickFields } from '../../records';

/** Notifications for administrators, their settings, and device tokens for push notifications. */
export const addRoutes: AddAreaRoutes = ({ get, put }) => {
  get('/notifications/v1.1', (call) => {
    const { data, query, viewer } = call;
    const notifications = data.notifications.filter(
      ({ organizationRef, recipients }) =>
        recipients.includes(viewer.userRef) && isAdministrator(call, organizationRef),
    );
    return paginate(
      'notifications',
      notifications,
      query,
      ({ createDate }) => createDate,
      (notification) => serializeNotification(call, notification),
    );
  });

  get('/notifications/v1.0/settings', ({ data, viewer }) => getNotificationSettings(data, viewer.userRef));

  put('/notifications/v1.0/settings', ({ data, viewer, body }) => {
    const settings = getNotificationSettings(data, viewer.userRef);
    const changed = Object.entries(settings).map(([area, switches]) => [area, changeSwitches(switches, body[area])]);
    data.notificationSettings.set(viewer.userRef, Object.fromEntries(changed) as NotificationSettings);
    return getNotificationSettings(data, viewer.userRef);
  });

  put('/push_notifications/v1.0/device_token', ({ data, session, body }) => {
    const deviceToken = parseString(body.deviceToken);
    // Only the user who has signed in last gets push notifications on a device.
    for (const other of data.sessions) if (other.deviceToken === deviceToken) other.deviceToken = undefined;
    session.deviceToken = deviceToken;
  });
};

function changeSwitches(switches: Record<string, boolean | undefined>, sent: unknown) {
  const values = parseObject(sent);
  return Object.fromEntries(
    Object.entries(switches).map(([name, value]) => [name, typeof values[name] === 'boolean' ? values[name] : value]),
  );
}

/** Adds the records that the app names or links to. */
function serializeNotification(
  call: Call,
  { organizationRef, userRef, details, recipients, ...rest }: Data['notifications'][number],
) {
  const { data } = call;
  const organization = data.organizations.find(({ id }) => id === organizationRef);
  // Name the payer of an invoice, even if an administrator has charged the card or entered the payment.
  const actorRef = details.invoice ? parseString(details.invoice.userRef) : userRef;
  const membership = findMembershipOfUser(data, organizationRef, actorRef);
  const people = Object.entries(details)
    .filter(([name]) => name === 'userReported' || name === 'userRemoved')
    .map(([name, { id }]) => [name, serializeUser(call, parseString(id))]);
  const companyRef = details.company?.id ?? details.invoice?.companyRef;
  const company = data.companies.find((each) => each.id === companyRef && isNotDeleted(each));
  return {
    ...rest,
    organization: { id: organizationRef, timezoneId: organization?.timezoneId, title: organization?.title },
    user: serializeUser(call, actorRef),
    membership: membership && { id: membership.id, organizationRef },
    ...details,
    ...Object.fromEntries(people),
    company: company && pickFields(company, ['id', 'title', 'organizationRef']),
  };
}
