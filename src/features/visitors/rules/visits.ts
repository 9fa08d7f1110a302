import type { IntlShape } from 'react-intl';
import { DAY, formatDuration } from '@/data/dates/durations';
import { isDateFuture } from '@/data/dates/intervals';
import { getDateEndInTimezone, getDateObjectFromInTimezone, getTimestamp } from '@/data/dates/timeZones';
import type { Organization } from '@/data/records/organization';
import type { Visit } from '@/data/records/visit';

interface VisitAndViewer {
  membershipIsAdmin: boolean;
  userRef: string | undefined;
  visit: Visit | undefined;
}

/** A visit is up to its host and the administrators. */
export const getUserHasVisitEditPermission = ({ membershipIsAdmin, userRef, visit }: VisitAndViewer): boolean =>
  visit !== undefined && (membershipIsAdmin || visit.userRefHost === userRef);

export const getUserHasVisitCancelPermission = (viewed: VisitAndViewer): boolean =>
  getUserHasVisitEditPermission(viewed) && !viewed.visit?.checkInDate;

/** Whether the visitor can still come, or has yet to check out. Who stays past midnight does so on the next day. */
export function isVisitCodeNeeded(
  { checkInDate, checkOutDate, date }: Visit,
  { timezoneId, visitorsCheckOutEnabled }: Pick<Organization, 'timezoneId' | 'visitorsCheckOutEnabled'>,
  now: number,
): boolean {
  if (checkInDate && (checkOutDate || !visitorsCheckOutEnabled)) return false;
  const lastDay = getTimestamp(date) + (checkInDate ? DAY : 0);
  const dateObject = getDateObjectFromInTimezone({ date: lastDay, timezoneId });
  return isDateFuture(getDateEndInTimezone({ dateObject, timezoneId }), now);
}

/** How long a visitor who has left was here. */
export const getVisitDuration = (intl: IntlShape, { checkInDate, checkOutDate }: Visit) =>
  formatDuration(intl, Date.parse(checkOutDate ?? '') - Date.parse(checkInDate ?? ''));
