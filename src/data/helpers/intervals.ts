import type { FormatDateOptions, IntlShape } from 'react-intl';
import { formatDate, formatTime, formatToday, getDateTimeConfig, getTimeConfig } from './dateFormats';
import type { Instant } from './timeZones';
import { getTimestamp, isDatesEqual, isDateToday, isYearToday } from './timeZones';

export const isDateFuture = (date: Instant) => getTimestamp(date) > Date.now();

export const isTimeInBetween = (before: number, time: number, after: number) => before < time && time < after;

export const isIntervalNow = (start: Instant, end: Instant) =>
  isTimeInBetween(getTimestamp(start), Date.now(), getTimestamp(end));

/** Whether two stretches of time overlap. Those that only touch don't. */
export const isIntervalInInterval = (start1: number, end1: number, start2: number, end2: number) =>
  start2 < end1 && end2 > start1;

export const formatInterval = (from: string, to: string) => (from === to ? from : `${from} – ${to}`);

interface Interval {
  startDate: Instant;
  endDate: Instant;
  intl: IntlShape;
  timezoneId?: string;
}

/** "Mar 5, 9:00 AM – 11:00 AM". Only the end may carry the name of the zone. */
export function getInterval(interval: Interval): string {
  const { startDate, intl, timezoneId } = interval;
  return formatInterval(intl.formatDate(startDate, getDateTimeOptions(startDate, timezoneId)), formatEnd(interval));
}

/** The same as seen from now: "Now until 11:00 AM", "Today, 9:00 AM – 11:00 AM". */
export function getRelativeInterval(interval: Interval): string {
  const { startDate, endDate, intl, timezoneId } = interval;
  if (isIntervalNow(startDate, endDate))
    return intl.formatMessage(
      { id: 'component-button-booking-interval-now-until', defaultMessage: 'Now until {timeUntil}' },
      { timeUntil: formatEnd(interval) },
    );
  if (isDateToday({ date: startDate, timezoneId }))
    return formatInterval(
      `${formatToday({ intl })}, ${intl.formatDate(startDate, getTimeConfig(timezoneId))}`,
      formatEnd(interval),
    );
  return getInterval(interval);
}

function formatEnd({ startDate, endDate, intl, timezoneId }: Interval): string {
  return isDatesEqual({ dateLeft: startDate, dateRight: endDate, timezoneId })
    ? formatTime(intl, endDate, getTimeConfig(timezoneId))
    : formatDate(intl, endDate, getDateTimeOptions(endDate, timezoneId));
}

/** The year goes without saying when it is this one. */
function getDateTimeOptions(date: Instant, timezoneId?: string): FormatDateOptions {
  const options = getDateTimeConfig(timezoneId);
  return isYearToday({ date, timezoneId }) ? { ...options, year: undefined } : options;
}
