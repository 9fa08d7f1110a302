import { getLastWholeDay } from '@/data/dates/timeZones';
import type { Event } from '@/data/records/event';
import type { PushPayload } from '@/data/records/pushPayload';
import type { RequestContext } from './access';
import type { Data } from './data/data';
import { sendMail } from './mails';
import { originPlaceholder } from './originPlaceholder';
import { sendPush } from './pushes';

interface UserNotification {
  title: string;
  text: string;
  /** Path of the page to open, below `/suite/organizations/`. Absent if the record was deleted. */
  page?: string;
  /** For types of push notifications that identify their page by other fields than its path. */
  payload?: Partial<PushPayload>;
}

/**
 * Notifies a user by push notification and by email, because not everybody receives push notifications. Users aren't
 * notified of their own actions.
 */
export function notifyUser(
  { data, viewer }: RequestContext,
  userRef: string,
  { page, payload, text, title }: UserNotification,
) {
  if (userRef === viewer?.userRef) return;
  const route = page && `/suite/organizations/${page}`;
  sendPush(data, userRef, { title, body: text, payload: payload ?? (route ? { type: 'DEEP_LINK_PUSH', route } : {}) });
  const email = data.accounts.find((account) => account.userRef === userRef)?.email;
  if (email) sendMail(data, { to: email, subject: title, text, link: route && originPlaceholder + route });
}

const findTimezoneId = ({ organizations }: Data, organizationRef: string) =>
  organizations.find(({ id }) => id === organizationRef)?.timezoneId;

/** Formats a date and time in the time zone of the location. */
export const formatDateAtLocation = (data: Data, organizationRef: string, date: string) =>
  new Date(date).toLocaleString('en', {
    dateStyle: 'full',
    timeStyle: 'short',
    timeZone: findTimezoneId(data, organizationRef),
  });

/** Formats the day of a date in the time zone of the location. */
export const formatDayAtLocation = (data: Data, organizationRef: string, date: string | number) =>
  new Date(date).toLocaleDateString('en', { dateStyle: 'full', timeZone: findTimezoneId(data, organizationRef) });

/** Returns "from Friday, June 19, 2026 at 6:00 PM to …", or only the days of an all-day event. */
export function formatEventTime(data: Data, event: Pick<Event, 'endDate' | 'organizationRef' | 'startDate'>): string {
  const { endDate, organizationRef, startDate } = event;
  const timezoneId = findTimezoneId(data, organizationRef);
  const lastDay = getLastWholeDay({ startDate, endDate, timezoneId });
  if (!lastDay)
    return `from ${formatDateAtLocation(data, organizationRef, startDate)} to ${formatDateAtLocation(data, organizationRef, endDate)}`;
  const [from, to] = [startDate, lastDay].map((day) => formatDayAtLocation(data, organizationRef, day));
  return from === to ? `on ${from}` : `from ${from} to ${to}`;
}
