import type { FormatDateOptions, IntlShape } from 'react-intl';
import { uses24HourClock } from '@/platform/clock';
import { capitalize } from '../texts/texts';
import { countDaysBetween } from './dates';
import { DAY, HOUR, MINUTE } from './durations';
import type { Instant } from './timeZones';
import { getDateObjectFromInTimezone, getDeviceTimezoneId, getTimestamp, isDateToday, isYearToday } from './timeZones';

export const getDateConfig = (timeZone = getDeviceTimezoneId()): FormatDateOptions => ({
  timeZone,
  year: 'numeric',
  month: 'short',
  day: 'numeric',
});

export const getDateWithMonthLongConfig = (timeZone?: string): FormatDateOptions => ({
  ...getDateConfig(timeZone),
  month: 'long',
});

/** Uses the device's 12- or 24-hour setting instead of the language's. */
export const getTimeConfig = (timeZone = getDeviceTimezoneId()): FormatDateOptions => ({
  timeZone,
  hour: 'numeric',
  minute: 'numeric',
  hourCycle: uses24HourClock() ? 'h23' : 'h12',
});

export const getDateTimeConfig = (timeZone?: string): FormatDateOptions => ({
  ...getDateConfig(timeZone),
  ...getTimeConfig(timeZone),
});

export const getDateTimeLongConfig = (timeZone?: string): FormatDateOptions => ({
  ...getDateWithMonthLongConfig(timeZone),
  ...getTimeConfig(timeZone),
});

/** Formats a date or time in a time zone. Names the time zone if the text would be different in the device's own. */
export function formatDate(intl: IntlShape, date: Instant, options: FormatDateOptions): string {
  const text = intl.formatDate(date, options);
  if (text === intl.formatDate(date, { ...options, timeZone: getDeviceTimezoneId() })) return text;
  return intl.formatDate(date, { ...options, timeZoneName: 'short' });
}

export const formatTime = formatDate;

export function formatToday({ intl }: { intl: IntlShape }): string {
  return capitalize(intl.formatRelativeTime(0, 'day', { numeric: 'auto' }));
}

type RelativeUnit = 'second' | 'minute' | 'hour' | 'day' | 'week' | 'month' | 'year';

const relativeUnits: [unit: RelativeUnit, length: number, below: number][] = [
  ['second', 1000, 45],
  ['minute', MINUTE, 45],
  ['hour', HOUR, 22],
];

/**
 * Selects the unit of a relative time, such as "2 days ago". Units from days on compare calendar dates: it is 2 days
 * from Monday evening to Wednesday morning.
 */
export function selectUnit(from: Instant, to: Instant): { unit: RelativeUnit; value: number } {
  const difference = getTimestamp(to) - getTimestamp(from);
  for (const [unit, length, below] of relativeUnits)
    if (Math.abs(difference / length) < below) return { unit, value: Math.round(difference / length) };

  const [start, end] = [getDateObjectFromInTimezone({ date: from }), getDateObjectFromInTimezone({ date: to })];
  if (Math.abs(difference / DAY) < 5) return { unit: 'day', value: countDaysBetween(start, end) };
  if (end.year !== start.year) return { unit: 'year', value: end.year - start.year };
  if (end.month !== start.month) return { unit: 'month', value: end.month - start.month };
  return { unit: 'week', value: Math.round(difference / (7 * DAY)) };
}

/** Formats a relative time, such as "3 hours ago" or "tomorrow". */
export function formatDateTimeRelative(intl: IntlShape, date: Instant, now: Instant): string {
  const { unit, value } = selectUnit(now, date);
  return intl.formatRelativeTime(value, unit, { numeric: 'auto' });
}

/**
 * Returns the time to which the age of something is relative. `now` is rounded down to the minute, so something that
 * has just happened would seem to be in the future.
 */
export const getNowOrLater = (date: Instant, now: number) => Math.max(now, getTimestamp(date));

/**
 * Formats a short relative time, such as "5m ago". Other languages than English use a longer format, because the
 * shortest one is unclear: "-5 min", "vor 5 m". "Last week", "last month" and "last year" aren't abbreviated, because
 * Spanish would show "sem. ant.".
 */
export function formatTimeAgo(intl: IntlShape, date: Instant, now: number): string {
  const { unit, value } = selectUnit(getNowOrLater(date, now), date);
  const isNamed = value === -1 && (unit === 'week' || unit === 'month' || unit === 'year');
  const short = intl.locale.startsWith('en') ? 'narrow' : 'short';
  return intl.formatRelativeTime(value, unit, { numeric: 'auto', style: isNamed ? 'long' : short });
}

/** Formats a date within 5 days as relative time, such as "tomorrow", and any other as a date. */
export function formatTimeRelativeOrDate(intl: IntlShape, date: Instant, now: Instant, timezoneId?: string): string {
  const { unit } = selectUnit(now, date);
  if (unit !== 'week' && unit !== 'month' && unit !== 'year') return formatDateTimeRelative(intl, date, now);
  const options = getDateWithMonthLongConfig(timezoneId);
  return intl.formatDate(date, isYearToday({ date, now, timezoneId }) ? { ...options, year: undefined } : options);
}

/** Formats a date for lists with little space: today as the time, and other days without the current year. */
export function formatTimeOrDate(intl: IntlShape, date: Instant, now: Instant): string {
  if (isDateToday({ date, now })) return intl.formatDate(date, getTimeConfig());
  return intl.formatDate(date, { ...getDateConfig(), ...(isYearToday({ date, now }) && { year: undefined }) });
}
