import { type DateObject, getDateQuerystring } from '@/data/helpers/dates';
import { getTimestamp } from '@/data/helpers/timeZones';
import type { Organization } from '@/data/records/organization';
import { isBookingDateLimitExceed } from '@/features/bookings/rules/bookingPeriod';
import { getScheduleDateTo, isSchedulePublicDateDisabled, type Viewed } from '@/features/bookings/rules/schedule';

interface Day {
  date: DateObject;
  /** The day that it is at the location. */
  today: DateObject;
}

export const isDayPast = ({ date, today }: Day) => getDateQuerystring(date) < getDateQuerystring(today);

/** Whether a day lies further ahead than members may book desks. */
export const isDeskBookingDateLimitExceed = ({ deskBookingPeriod }: Organization, { date, today }: Day) =>
  isBookingDateLimitExceed({ dateObject: date, dateStartObject: today, period: deskBookingPeriod });

/** Whether desks can be booked on a day at all, as far as the location's schedule and the calendar tell. */
export const isDeskDateValid = ({ membership, organization }: Viewed, day: Day) =>
  !isDayPast(day) && !isSchedulePublicDateDisabled(organization, membership, day.date);

/** Whether the location has closed for the day. */
export const isDayOver = (viewed: Viewed, date: DateObject, now: number) =>
  now > getTimestamp(getScheduleDateTo(viewed, date));
