import { getDateQuerystring } from '@/data/dates/dates';
import { getDateObjectFromInTimezone } from '@/data/dates/timeZones';
import { assertAllowed, findOrganization, isAdministrator, type RequestContext } from './access';
import type { PublicCall } from './api';

type LocationRecord = { organizationRef: string };

/**
 * Returns the records that a history request asks for: the viewer's own, or those of other users at locations where the
 * viewer is an administrator.
 */
export function filterHistory<R extends LocationRecord>(
  call: PublicCall,
  records: R[],
  getOwner: (record: R) => unknown,
): R[] {
  const { userRef, organizationRef } = call.query;
  const isOwn = call.viewer !== undefined && userRef === call.viewer.userRef;
  const locations = call.data.organizations.filter(
    ({ id }) => (!organizationRef || id === organizationRef) && (isOwn || isAdministrator(call, id)),
  );
  assertAllowed(isOwn || locations.length > 0);

  const locationIds = new Set(locations.map(({ id }) => id));
  return records.filter(
    (record) => locationIds.has(record.organizationRef) && (!userRef || getOwner(record) === userRef),
  );
}

/** Sorts in descending order, unless `order` ends with ":asc". */
export function sortByDate<R>(records: R[], getDate: (record: R) => string | undefined, order = ''): R[] {
  const direction = order.endsWith(':asc') ? 1 : -1;
  const getTime = (record: R) => Date.parse(getDate(record) ?? '') || 0;
  return [...records].sort((left, right) => direction * (getTime(left) - getTime(right)));
}

export const isUpcoming = (date: string, tolerance = 0) => Date.parse(date) + tolerance > Date.now();

/** Whether the day of a date has ended in the time zone of the location. */
export function isDayOver(context: RequestContext, organizationRef: string, date: number | string) {
  const [day, today] = getDayAndToday(context, organizationRef, date);
  return day < today;
}

/** Whether the day of a date is after today in the time zone of the location. */
export function isDayUpcoming(context: RequestContext, organizationRef: string, date: number | string) {
  const [day, today] = getDayAndToday(context, organizationRef, date);
  return day > today;
}

function getDayAndToday(context: RequestContext, organizationRef: string, date: number | string) {
  const { timezoneId } = findOrganization(context, organizationRef);
  const getDay = (instant: number | string) =>
    getDateQuerystring(getDateObjectFromInTimezone({ date: instant, timezoneId }));
  return [getDay(date), getDay(Date.now())] as const;
}

/** Whether a period overlaps a range. Both ends of the range are optional. */
export const overlapsRange = (
  startDate: string,
  endDate: string,
  { from, until }: { from?: number | string; until?: number | string },
) => (!from || new Date(endDate) > new Date(from)) && (!until || new Date(startDate) < new Date(until));
