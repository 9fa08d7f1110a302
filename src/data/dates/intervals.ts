import type { FormatDateOptions, IntlShape } from 'react-intl';
import { formatDate, formatTime, formatToday, getDateConfig, getDateTimeConfig, getTimeConfig } from './dateFormats';
import type { Instant } from './timeZones';
import { getLastWholeDay, getTimestamp, isDatesEqual, isDateToday, isYearToday } from './timeZones';

export const isDateFuture = (date: Instant, now: number) => getTimestamp(date) > now;

export const isTimeInBetween = (before: number, time: number, after: number) => before < time && time < after;

export const isIntervalNow = (start: Instant, end: Instant, now: number) =>
  getTimestamp(start) <= now && now < getTimestamp(end);

/** Whether two intervals overlap. Adjacent intervals don't. */
export const isIntervalInInterval = (start1: number, end1: number, start2: number, end2: number) =>
  start2 < end1 && end2 > start1;

/** Joins the start and the end with a dash. If their texts are equal, returns only one. */
export const formatInterval = (...ends: string[]) => [...new Set(ends)].join(' – ');

export interface Interval {
  startDate: Instant;
  endDate: Instant;
  intl: IntlShape;
  now: number;
  timezoneId?: string;
}

/** Formats an interval, such as "Mar 5, 9:00 AM – 11:00 AM". Only the end can include the time zone. */
export function getInterval(interval: Interval): string {
  const { startDate, intl } = interval;
  return (
    formatWholeDays(interval) ??
    formatInterval(
      intl.formatDate(startDate, getDateTimeFormatOptions(startDate, interval)),
      formatIntervalEnd(interval),
    )
  );
}

/** Formats an interval of whole days, such as "Mar 5 – Mar 7". Returns undefined for any other. */
export function formatWholeDays(interval: Interval): string | undefined {
  const lastDay = getLastWholeDay(interval);
  return lastDay ? formatInterval(formatDay(interval.startDate, interval), formatDay(lastDay, interval)) : undefined;
}

/** Formats an interval relative to now, such as "Now until 11:00 AM" or "Today, 9:00 AM – 11:00 AM". */
export function getRelativeInterval(interval: Interval): string {
  const { startDate, endDate, intl, now, timezoneId } = interval;
  if (isIntervalNow(startDate, endDate, now)) return formatOngoingInterval(interval);
  if (isDateToday({ date: startDate, now, timezoneId }))
    return formatInterval(
      `${formatToday({ intl })}, ${intl.formatDate(startDate, getTimeConfig(timezoneId))}`,
      formatIntervalEnd(interval),
    );
  return getInterval(interval);
}

/**
 * Formats an interval that has started, such as "Now until 11:00 AM". If it lasts whole days, the last one is "Today".
 */
function formatOngoingInterval(interval: Interval): string {
  const { intl, now, timezoneId } = interval;
  const lastDay = getLastWholeDay(interval);
  if (!lastDay)
    return intl.formatMessage(
      { id: 'component-button-booking-interval-now-until', defaultMessage: 'Now until {timeUntil}' },
      { timeUntil: formatIntervalEnd(interval) },
    );
  if (isDateToday({ date: lastDay, now, timezoneId })) return formatToday({ intl });
  const day = formatDay(lastDay, interval);
  return isDatesEqual({ dateLeft: lastDay, dateRight: now, timezoneId })
    ? day
    : intl.formatMessage({ defaultMessage: 'Now until {lastDay}' }, { lastDay: day });
}

function formatIntervalEnd(interval: Interval): string {
  const { startDate, endDate, intl, timezoneId } = interval;
  return isDatesEqual({ dateLeft: startDate, dateRight: endDate, timezoneId })
    ? formatTime(intl, endDate, getTimeConfig(timezoneId))
    : formatDate(intl, endDate, getDateTimeFormatOptions(endDate, interval));
}

type TimeContext = Pick<Interval, 'now' | 'timezoneId'>;

const omitCurrentYear = (
  options: FormatDateOptions,
  date: Instant,
  { now, timezoneId }: TimeContext,
): FormatDateOptions => (isYearToday({ date, now, timezoneId }) ? { ...options, year: undefined } : options);

export const getDateTimeFormatOptions = (date: Instant, context: TimeContext) =>
  omitCurrentYear(getDateTimeConfig(context.timezoneId), date, context);

/**
 * Formats a calendar day at the location. It is the same for users in other time zones, so it doesn't name the time
 * zone.
 */
export const formatDay = (date: Instant, { intl, ...place }: TimeContext & Pick<Interval, 'intl'>) =>
  intl.formatDate(date, omitCurrentYear(getDateConfig(place.timezoneId), date, place));

/**
 * Returns the start and end time without the day, such as "9:00 AM" and "11:00 AM". For whole days, returns only "All
 * day".
 */
export function formatStartAndEndTime({ intl, ...interval }: Omit<Interval, 'now'>): string[] {
  if (getLastWholeDay(interval)) return [intl.formatMessage({ defaultMessage: 'All day' })];
  const { startDate, endDate, timezoneId } = interval;
  return [startDate, endDate].map((date) => intl.formatDate(date, getTimeConfig(timezoneId)));
}
