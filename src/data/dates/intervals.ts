import type { FormatDateOptions, IntlShape } from 'react-intl';
import { formatDate, formatTime, formatToday, getDateConfig, getDateTimeConfig, getTimeConfig } from './dateFormats';
import type { Instant } from './timeZones';
import { getLastWholeDay, getTimestamp, isDatesEqual, isDateToday, isYearToday } from './timeZones';

export const isDateFuture = (date: Instant, now: number) => getTimestamp(date) > now;

export const isTimeInBetween = (before: number, time: number, after: number) => before < time && time < after;

export const isIntervalNow = (start: Instant, end: Instant, now: number) =>
  getTimestamp(start) <= now && now < getTimestamp(end);

/** Whether two stretches of time overlap. Those that only touch don't. */
export const isIntervalInInterval = (start1: number, end1: number, start2: number, end2: number) =>
  start2 < end1 && end2 > start1;

/** Where both ends say the same, once is enough. */
export const formatInterval = (...ends: string[]) => [...new Set(ends)].join(' – ');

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
  return (
    formatWholeDays(interval) ??
    formatInterval(intl.formatDate(startDate, getDateTimeOptions(startDate, interval)), formatEnd(interval))
  );
}

/** "Mar 5", "Mar 5 – Mar 7"; nothing for what doesn't last whole days. */
export function formatWholeDays(interval: Interval): string | undefined {
  const lastDay = getLastWholeDay(interval);
  return lastDay ? formatInterval(formatDay(interval.startDate, interval), formatDay(lastDay, interval)) : undefined;
}

/** The same as seen from now: "Now until 11:00 AM", "Today, 9:00 AM – 11:00 AM". */
export function getRelativeInterval(interval: Interval): string {
  const { startDate, endDate, intl, now, timezoneId } = interval;
  if (isIntervalNow(startDate, endDate, now)) return formatOngoing(interval);
  if (isDateToday({ date: startDate, now, timezoneId }))
    return formatInterval(
      `${formatToday({ intl })}, ${intl.formatDate(startDate, getTimeConfig(timezoneId))}`,
      formatEnd(interval),
    );
  return getInterval(interval);
}

/** "Now until 11:00 AM", "Now until Mar 7"; on the last of whole days only which one that is: "Today". */
function formatOngoing(interval: Interval): string {
  const { intl, now, timezoneId } = interval;
  const lastDay = getLastWholeDay(interval);
  if (!lastDay)
    return intl.formatMessage(
      { id: 'component-button-booking-interval-now-until', defaultMessage: 'Now until {timeUntil}' },
      { timeUntil: formatEnd(interval) },
    );
  if (isDateToday({ date: lastDay, now, timezoneId })) return formatToday({ intl });
  const day = formatDay(lastDay, interval);
  return isDatesEqual({ dateLeft: lastDay, dateRight: now, timezoneId })
    ? day
    : intl.formatMessage({ defaultMessage: 'Now until {lastDay}' }, { lastDay: day });
}

function formatEnd(interval: Interval): string {
  const { startDate, endDate, intl, timezoneId } = interval;
  return isDatesEqual({ dateLeft: startDate, dateRight: endDate, timezoneId })
    ? formatTime(intl, endDate, getTimeConfig(timezoneId))
    : formatDate(intl, endDate, getDateTimeOptions(endDate, interval));
}

type TimeContext = Pick<Interval, 'now' | 'timezoneId'>;

/** The year goes without saying when it is this one. */
const withoutThisYear = (
  options: FormatDateOptions,
  date: Instant,
  { now, timezoneId }: TimeContext,
): FormatDateOptions => (isYearToday({ date, now, timezoneId }) ? { ...options, year: undefined } : options);

export const getDateTimeOptions = (date: Instant, place: TimeContext) =>
  withoutThisYear(getDateTimeConfig(place.timezoneId), date, place);

/** A day as its place has it, wherever the reader is: it needs no zone. */
export const formatDay = (date: Instant, { intl, ...place }: TimeContext & Pick<Interval, 'intl'>) =>
  intl.formatDate(date, withoutThisYear(getDateConfig(place.timezoneId), date, place));

/**
 * What the clocks show at both ends, where the day is told beside it: "9:00 AM" and "11:00 AM". Whole days have one text
 * for both, "All day".
 */
export function formatStartAndEndTime({ intl, ...interval }: Omit<Interval, 'now'>): string[] {
  if (getLastWholeDay(interval)) return [intl.formatMessage({ defaultMessage: 'All day' })];
  const { startDate, endDate, timezoneId } = interval;
  return [startDate, endDate].map((date) => intl.formatDate(date, getTimeConfig(timezoneId)));
}
