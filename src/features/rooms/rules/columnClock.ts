import { getDateTimeObject, getUtcFromDateObject } from '@/data/helpers/dates';
import { MINUTE } from '@/data/helpers/durations';
import { getDateFromDateObject, getTimezoneOffset } from '@/data/helpers/timeZones';
import type { AxisXItem } from './axisXItem';

type Column = Pick<AxisXItem, 'day' | 'timezoneId'>;

/**
 * Calendars place everything by what the location's clocks show, in minutes since midnight. So rows and hours agree
 * with the bookings also on the days on which the clocks change.
 */
export function getMinutesOnClock({ day, timezoneId }: Column, timestamp: number): number {
  return (timestamp - getUtcFromDateObject(day)) / MINUTE + getTimezoneOffset({ date: timestamp, timezoneId });
}

/** The instant at which the clocks show that time; nothing for one that they skip. */
export function getInstantOnClock({ day, timezoneId }: Column, minutes: number): number | undefined {
  const date = getDateTimeObject(day.year, day.month, day.day, 0, minutes);
  const timestamp = getDateFromDateObject({ date, timezoneId });
  return getMinutesOnClock({ day, timezoneId }, timestamp) === minutes ? timestamp : undefined;
}
