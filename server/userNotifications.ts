import { getLastWholeDay } from '@/data/dates/timeZones';
import type { Event } from '@/data/records/event';
import type { PushPayload } from '@/data/records/pushPayload';
import type { RequestContext } from './access';
import type { Data } from './data/data';
import { sendMail } from './mails';
import { ownOrigin } from './ownOrigin';
import { sendPush } from './pushes';

interface UserNotification {
  title: string;
  text: string;
  /** The page that it is about, below those of the locations. What is gone has none. */
  page?: string;
  /** What the push says of that page, where it has a type of its own. */
  payload?: Partial<PushPayload>;
}

/**
 * Tells somebody what they have to know: on their phone, and by mail, as many use the browser or want no pushes. Nobody
 * hears of what they have done themselves.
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
  if (email) sendMail(data, { to: email, subject: title, text, link: route && ownOrigin + route });
}

const findTimezoneId = ({ organizations }: Data, organizationRef: string) =>
  organizations.find(({ id }) => id === organizationRef)?.timezoneId;

/** A moment by the clocks of its location. */
export const formatDateAtLocation = (data: Data, organizationRef: string, date: string) =>
  new Date(date).toLocaleString('en', {
    dateStyle: 'full',
    timeStyle: 'short',
    timeZone: findTimezoneId(data, organizationRef),
  });

/** The calendar day of a date, in the time zone of its location. */
export const writeDay = (data: Data, organizationRef: string, date: string | number) =>
  new Date(date).toLocaleDateString('en', { dateStyle: 'full', timeZone: findTimezoneId(data, organizationRef) });

/** "from Friday, June 19, 2026 at 6:00 PM to …", or the days alone where it lasts whole ones. */
export function formatEventTime(data: Data, event: Pick<Event, 'endDate' | 'organizationRef' | 'startDate'>): string {
  const { endDate, organizationRef, startDate } = event;
  const timezoneId = findTimezoneId(data, organizationRef);
  const lastDay = getLastWholeDay({ startDate, endDate, timezoneId });
  if (!lastDay)
    return `from ${formatDateAtLocation(data, organizationRef, startDate)} to ${formatDateAtLocation(data, organizationRef, endDate)}`;
  const [from, to] = [startDate, lastDay].map((day) => writeDay(data, organizationRef, day));
  return from === to ? `on ${from}` : `from ${from} to ${to}`;
}
