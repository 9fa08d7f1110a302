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
 * Returns the reason why the viewer can't book desks on a day: it is in the past, the location has already closed today
 * or is closed all day, or the day is after the period in which members can book.
 */
export function getDayUnavailableReason(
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
