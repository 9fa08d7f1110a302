import { isMembershipRoleTypeAdmin } from '@/data/access/access';
import { type DateObject, getDateQuerystring } from '@/data/dates/dates';
import { getDateObjectFromInTimezone, getTimestamp } from '@/data/dates/timeZones';
import { isBeyondBookingPeriod } from '@/features/bookings/rules/bookingPeriod';
import {
  getScheduleDateTo,
  isSchedulePublicDateDisabled,
  type LocationAndViewer,
} from '@/features/bookings/rules/schedule';

/**
 * Why the viewer can't book desks for a day, if so: it is past, the location has closed for today or doesn't open then,
 * or it lies further ahead than members may book.
 */
export function getDeskDayRefusal(
  viewed: LocationAndViewer,
  date: DateObject,
  now: number,
): 'past' | 'over' | 'closed' | 'tooFar' | undefined {
  const { membership, organization } = viewed;
  const today = getDateObjectFromInTimezone({ date: now, timezoneId: organization.timezoneId });
  if (getDateQuerystring(date) < getDateQuerystring(today)) return 'past';
  if (now >= getTimestamp(getScheduleDateTo(viewed, date))) return 'over';
  const window = { dateStartObject: today, period: organization.deskBookingPeriod };
  const isTooFar = isBeyondBookingPeriod({ dateObject: date, ...window });
  if (isTooFar && !isMembershipRoleTypeAdmin(membership?.roleType)) return 'tooFar';
  return isSchedulePublicDateDisabled(organization, membership, date) ? 'closed' : undefined;
}
