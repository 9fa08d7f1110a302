import type { FormatDateOptions, IntlShape } from 'react-intl';
import { isClock24Hour } from '@/platform/clock';
import { capitalize } from '../texts/texts';
import { countDaysBetween } from './dates';
import { DAY, HOUR, MINUTE } from './durations';
import type { Instant } from './timeZones';
import { getDateObjectFromInTimezone, getDeviceTimezoneId, getTimestamp, isDateToday, isYearToday } from './timeZones';

/** What of a date is shown. The time follows the clock that the device is set to, not the language. */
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

export const getTimeConfig = (timeZone = getDeviceTimezoneId()): FormatDateOptions => ({
  timeZone,
  hour: 'numeric',
  minute: 'numeric',
  hourCycle: isClock24Hour() ? 'h23' : 'h12',
});

export const getDateTimeConfig = (timeZone?: string): FormatDateOptions => ({
  ...getDateConfig(timeZone),
  ...getTimeConfig(timeZone),
});

export const getDateTimeLongConfig = (timeZone?: string): FormatDateOptions => ({
  ...getDateWithMonthLongConfig(timeZone),
  ...getTimeConfig(timeZone),
});

/** A date or time in a zone. The zone is named where the reader's own clock would show something else. */
export function formatDate(intl: IntlShape, date: Instant, options: FormatDateOptions): string {
  const text = intl.formatDate(date, options);
  if (text === intl.formatDate(date, { ...options, timeZone: getDeviceTimezoneId() })) return text;
  return intl.formatDate(date, { ...options, timeZoneName: 'short' });
}

export const formatTime = formatDate;

/** "Today", in the reader's language. */
export function formatToday({ intl }: { intl: IntlShape }): string {
  return capitalize(intl.formatRelativeTime(0, 'day', { numeric: 'auto' }));
}

type RelativeUnit = 'second' | 'minute' | 'hour' | 'day' | 'week' | 'month' | 'year';

const relativeUnits: [unit: RelativeUnit, length: number, below: number][] = [
  ['second', 1000, 45],
  ['minute', MINUTE, 45],
  ['hour', HOUR, 22],
];

/** The unit in which people would tell how far a date is from another. From days on they count on the calendar. */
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

/** "3 hours ago", "tomorrow". */
export function formatDateTimeRelative(intl: IntlShape, date: Instant, now: Instant): string {
  const { unit, value } = selectUnit(now, date);
  return intl.formatRelativeTime(value, unit, { numeric: 'auto' });
}

/** The time from which the age of something is told: it may be newer than the last full minute. */
export const getNowOrLater = (date: Instant, now: number) => Math.max(now, getTimestamp(date));

/**
 * "5m ago", where there is little room. Only English is still clear in the shortest form: others say "-5 min", "vor 5 m".
 * Last week and its like are written in full: Spanish would say "sem. ant."
 */
export function formatTimeAgo(intl: IntlShape, date: Instant, now: number): string {
  const { unit, value } = selectUnit(getNowOrLater(date, now), date);
  const isNamed = value === -1 && (unit === 'week' || unit === 'month' || unit === 'year');
  const short = intl.locale.startsWith('en') ? 'narrow' : 'short';
  return intl.formatRelativeTime(value, unit, { numeric: 'auto', style: isNamed ? 'long' : short });
}

/** How long ago or ahead a near date is; any other by its name. */
export function formatTimeRelativeOrDate(intl: IntlShape, date: Instant, now: Instant, timezoneId?: string): string {
  const { unit } = selectUnit(now, date);
  if (unit !== 'week' && unit !== 'month' && unit !== 'year') return formatDateTimeRelative(intl, date, now);
  const options = getDateWithMonthLongConfig(timezoneId);
  return intl.formatDate(date, isYearToday({ date, now, timezoneId }) ? { ...options, year: undefined } : options);
}

/** What lists tell of a date where there is little room: the time of today, the day of this year. */
export function formatTimeOrDate(intl: IntlShape, date: Instant, now: Instant): string {
  if (isDateToday({ date, now })) return intl.formatDate(date, getTimeConfig());
  return intl.formatDate(date, { ...getDateConfig(), ...(isYearToday({ date, now }) && { year: undefined }) });
}
