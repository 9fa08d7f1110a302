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

/** Whether the viewer is the host of the visit or an administrator. */
export const getUserHasVisitEditPermission = ({ membershipIsAdmin, userRef, visit }: VisitAndViewer): boolean =>
  visit !== undefined && (membershipIsAdmin || visit.userRefHost === userRef);

export const getUserHasVisitCancelPermission = (viewed: VisitAndViewer): boolean =>
  getUserHasVisitEditPermission(viewed) && !viewed.visit?.checkInDate;

/**
 * Whether the visitor still needs the code to check in or out. Visitors who stay past midnight can use it until the end
 * of the next day.
 */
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

/** Formats the time between check-in and check-out. */
export const getVisitDuration = (intl: IntlShape, { checkInDate, checkOutDate }: Visit) =>
  formatDuration(intl, Date.parse(checkOutDate ?? '') - Date.parse(checkInDate ?? ''));
