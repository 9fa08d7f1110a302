import type { FormatDateOptions, IntlShape } from 'react-intl';
import { formatDate, formatTime, formatToday, getDateTimeConfig, getTimeConfig } from './dateFormats';
import type { Instant } from './timeZones';
import { getTimestamp, isDatesEqual, isDateToday, isYearToday } from './timeZones';

export const isDateFuture = (date: Instant, now: number) => getTimestamp(date) > now;

export const isTimeInBetween = (before: number, time: number, after: number) => before < time && time < after;

export const isIntervalNow = (start: Instant, end: Instant, now: number) =>
  getTimestamp(start) <= now && now < getTimestamp(end);

/** Whether two stretches of time overlap. Those that only touch don't. */
export const isIntervalInInterval = (start1: number, end1: number, start2: number, end2: number) =>
  start2 < end1 && end2 > start1;

export const formatInterval = (from: string, to: string) => (from === to ? from : `${from} – ${to}`);

export interface Interval {
  startDate: Instant;
  endDate: Instant;
  intl: IntlShape;
  now: number;
  timezoneId?: string;
}

/** "Mar 5, 9:00 AM – 11:00 AM". Only the end may carry the name of the zone. */
export function getInterval(interval: Interval): string {
  const { startDate, intl } = interval;
  return formatInterval(intl.formatDate(startDate, getDateTimeOptions(startDate, interval)), formatEnd(interval));
}

/** The same as seen from now: "Now until 11:00 AM", "Today, 9:00 AM – 11:00 AM". */
export function getRelativeInterval(interval: Interval): string {
  const { startDate, endDate, intl, now, timezoneId } = interval;
  if (isIntervalNow(startDate, endDate, now))
    return intl.formatMessage(
      { id: 'component-button-booking-interval-now-until', defaultMessage: 'Now until {timeUntil}' },
      { timeUntil: formatEnd(interval) },
    );
  if (isDateToday({ date: startDate, now, timezoneId }))
    return formatInterval(
      `${formatToday({ intl })}, ${intl.formatDate(startDate, getTimeConfig(timezoneId))}`,
      formatEnd(interval),
    );
  return getInterval(interval);
}

function formatEnd(interval: Interval): string {
  const { startDate, endDate, intl, timezoneId } = interval;
  return isDatesEqual({ dateLeft: startDate, dateRight: endDate, timezoneId })
    ? formatTime(intl, endDate, getTimeConfig(timezoneId))
    : formatDate(intl, endDate, getDateTimeOptions(endDate, interval));
}

/** The year goes without saying when it is this one. */
export function getDateTimeOptions(
  date: Instant,
  { now, timezoneId }: Pick<Interval, 'now' | 'timezoneId'>,
): FormatDateOptions {
  const options = getDateTimeConfig(timezoneId);
  return isYearToday({ date, now, timezoneId }) ? { ...options, year: undefined } : options;
}
