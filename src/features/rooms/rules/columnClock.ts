import { getDateTimeObject, getUtcFromDateObject } from '@/data/dates/dates';
import { MINUTE } from '@/data/dates/durations';
import { getDateFromDateObject, getTimezoneOffset } from '@/data/dates/timeZones';
import type { AxisXItem } from './axisXItem';

type CalendarColumn = Pick<AxisXItem, 'day' | 'timezoneId'>;

/**
 * Calendars place everything by what the location's clocks show, in minutes since midnight. So rows and hours agree
 * with the bookings also on the days on which the clocks change.
 */
export function getMinutesOnClock({ day, timezoneId }: CalendarColumn, timestamp: number): number {
  return (timestamp - getUtcFromDateObject(day)) / MINUTE + getTimezoneOffset({ date: timestamp, timezoneId });
}

/** The instant at which the clocks show that time; nothing for one that they skip. */
export function getInstantOnClock({ day, timezoneId }: CalendarColumn, minutes: number): number | undefined {
  const date = getDateTimeObject(day.year, day.month, day.day, 0, minutes);
  const timestamp = getDateFromDateObject({ date, timezoneId });
  return getMinutesOnClock({ day, timezoneId }, timestamp) === minutes ? timestamp : undefined;
}
