import { getDateTimeObject, getUtcFromDateObject } from '@/data/dates/dates';
import { MINUTE } from '@/data/dates/durations';
import { getDateFromDateObject, getTimezoneOffset } from '@/data/dates/timeZones';
import type { AxisXItem } from './axisXItem';

type CalendarColumn = Pick<AxisXItem, 'day' | 'timezoneId'>;

/**
 * Returns the local time in minutes since midnight. Calendars position everything by local time, so that bookings match
 * the hour labels even on days on which clocks change.
 */
export function getLocalMinutes({ day, timezoneId }: CalendarColumn, timestamp: number): number {
  return (timestamp - getUtcFromDateObject(day)) / MINUTE + getTimezoneOffset({ date: timestamp, timezoneId });
}

/** Returns the timestamp of a local time. Undefined if clocks skip that time. */
export function getTimestampOfLocalTime({ day, timezoneId }: CalendarColumn, minutes: number): number | undefined {
  const date = getDateTimeObject(day.year, day.month, day.day, 0, minutes);
  const timestamp = getDateFromDateObject({ date, timezoneId });
  return getLocalMinutes({ day, timezoneId }, timestamp) === minutes ? timestamp : undefined;
}
