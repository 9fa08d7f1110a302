import type { DateObject, DateTimeObject } from './dates';
import { addDays, getDateQuerystring, getDateTimeObjectFromUtc, getUtcFromDateObject, padToTwoDigits } from './dates';
import { DAY, MINUTE } from './durations';

/** A point in time. The app uses milliseconds, and the API ISO 8601 texts. */
export type Instant = number | string | Date;

export const getTimestamp = (date: Instant) => new Date(date).getTime();

/**
 * The device's current time zone. `Intl` and the JavaScript engine of phones keep the one from when the app started.
 */
let deviceTimezoneId: string | undefined;

export const getDeviceTimezoneId = () => deviceTimezoneId;

export function setDeviceTimezoneId(timezoneId: string | undefined) {
  deviceTimezoneId = timezoneId;
}

type GetOffset = (timestamp: number) => number;

const getDeviceOffset: GetOffset = (timestamp) => -new Date(timestamp).getTimezoneOffset();

const offsetGettersByTimeZone = new Map<string, GetOffset>();

/**
 * Creates a function that returns a time zone's offset. The only way to find it is to format a date, which is too slow
 * for a calendar with hundreds of bookings. So it looks up the offsets at midnight UTC: if they are the same before and
 * after a timestamp, the offset is the same all day.
 */
function createOffsetGetter(timezoneId: string): GetOffset {
  const formatter = new Intl.DateTimeFormat('en-US', {
    timeZone: timezoneId,
    hour12: false,
    year: 'numeric',
    month: 'numeric',
    day: 'numeric',
    hour: 'numeric',
    minute: 'numeric',
    second: 'numeric',
  });
  const offsetsAtMidnight = new Map<number, number>();

  const read: GetOffset = (timestamp) => {
    const fields = formatter.format(timestamp).match(/\d+/g)?.map(Number);
    const [month, day, year, hour, minute, second] = fields as [number, number, number, number, number, number];
    // Some JavaScript engines format midnight as 24:00.
    const wallClock = Date.UTC(year, month - 1, day, hour % 24, minute, second);
    return (wallClock - Math.floor(timestamp / 1000) * 1000) / MINUTE;
  };

  const readAtMidnight = (day: number) => {
    const offset = offsetsAtMidnight.get(day) ?? read(day * DAY);
    offsetsAtMidnight.set(day, offset);
    return offset;
  };

  return (timestamp) => {
    const day = Math.floor(timestamp / DAY);
    const offset = readAtMidnight(day);
    return offset === readAtMidnight(day + 1) ? offset : read(timestamp);
  };
}

function getOffsetGetter(timezoneId = deviceTimezoneId): GetOffset {
  if (!timezoneId) return getDeviceOffset;
  const reader = offsetGettersByTimeZone.get(timezoneId) ?? createOffsetGetter(timezoneId);
  offsetGettersByTimeZone.set(timezoneId, reader);
  return reader;
}

/** Functions in this file use the device's time zone if `timezoneId` is undefined. */
interface ZonedInstant {
  date: Instant;
  timezoneId?: string;
}

/** Returns the offset from UTC in minutes. It is positive east of UTC. */
export const getTimezoneOffset = ({ date, timezoneId }: ZonedInstant) =>
  getOffsetGetter(timezoneId)(getTimestamp(date));

/** Returns the date and time in the given time zone. */
export const getDateTimeObjectInTimezone = ({ date, timezoneId }: ZonedInstant) =>
  getDateTimeObjectFromUtc(getTimestamp(date) + getTimezoneOffset({ date, timezoneId }) * MINUTE);

/** Returns the calendar date in the given time zone. */
export function getDateObjectFromInTimezone(instant: ZonedInstant): DateObject {
  const { year, month, day } = getDateTimeObjectInTimezone(instant);
  return { year, month, day };
}

/**
 * Converts a local date and time to a timestamp. If the time occurs twice because clocks go back, returns the first. If
 * it is skipped because clocks go forward, returns the time after the change: 3:30 for 2:30.
 */
export function getDateFromDateObject({
  date,
  timezoneId,
}: {
  date: DateObject | DateTimeObject;
  timezoneId?: string;
}): number {
  const readOffset = getOffsetGetter(timezoneId);
  const wallClock = getUtcFromDateObject(date);
  const offsetBefore = readOffset(wallClock - DAY);
  const offsetAfter = readOffset(wallClock + DAY);
  const first = wallClock - offsetBefore * MINUTE;
  const second = wallClock - offsetAfter * MINUTE;
  return readOffset(first) === offsetBefore || readOffset(second) !== offsetAfter ? first : second;
}

interface ZonedDay {
  dateObject: DateObject;
  timezoneId?: string;
}

export const getDateStartInTimezone = ({ dateObject: { year, month, day }, timezoneId }: ZonedDay) =>
  getDateFromDateObject({ date: { year, month, day }, timezoneId });

/** Returns the start of the next day. */
export const getDateEndInTimezone = ({ dateObject, timezoneId }: ZonedDay) =>
  getDateStartInTimezone({ dateObject: addDays(dateObject, 1), timezoneId });

/** Whether a timestamp is the start of a local day. This is 1 AM if clocks go forward at midnight. */
const isStartOfDay = (date: number, timezoneId?: string) =>
  getDateStartInTimezone({ dateObject: getDateObjectFromInTimezone({ date, timezoneId }), timezoneId }) === date;

/**
 * Returns a timestamp within the last day of an interval if it lasts whole days in its time zone, and undefined
 * otherwise. The app shows such intervals without times. Most end at midnight, subscriptions a minute earlier.
 */
export function getLastWholeDay({
  startDate = '',
  endDate = '',
  timezoneId,
}: {
  startDate?: Instant;
  endDate?: Instant;
  timezoneId?: string;
}): number | undefined {
  const [start, end] = [getTimestamp(startDate), getTimestamp(endDate)];
  const isWhole =
    start < end &&
    isStartOfDay(start, timezoneId) &&
    (isStartOfDay(end, timezoneId) || isStartOfDay(end + MINUTE, timezoneId));
  return isWhole ? end - 1 : undefined;
}

/** Whether two timestamps are on the same day in the given time zone. */
export function isDatesEqual({
  dateLeft,
  dateRight,
  timezoneId,
}: {
  dateLeft: Instant;
  dateRight: Instant;
  timezoneId?: string;
}): boolean {
  const getDay = (date: Instant) => getDateQuerystring(getDateObjectFromInTimezone({ date, timezoneId }));
  return getDay(dateLeft) === getDay(dateRight);
}

/**
 * Functions that depend on the current time have the parameter `now`. Components pass the time from `useClock`, so that
 * they rerender.
 */
interface InstantAndNow extends ZonedInstant {
  now: Instant;
}

/** Whether to call a date "today". This needs the same date at the location and on the user's device. */
export function isDateToday({ date, now, timezoneId }: InstantAndNow): boolean {
  const getToday = (zone?: string) => getDateQuerystring(getDateObjectFromInTimezone({ date: now, timezoneId: zone }));
  return isDatesEqual({ dateLeft: date, dateRight: now, timezoneId }) && getToday(timezoneId) === getToday();
}

export const isYearToday = ({ date, now, timezoneId }: InstantAndNow) =>
  getDateObjectFromInTimezone({ date, timezoneId }).year ===
  getDateObjectFromInTimezone({ date: now, timezoneId }).year;

/** Formats an offset from UTC, such as "+05:30". */
export function getTimezoneGMTByOffset(minutes: number): string {
  const distance = Math.abs(minutes);
  return `${minutes < 0 ? '-' : '+'}${padToTwoDigits(Math.floor(distance / 60))}:${padToTwoDigits(distance % 60)}`;
}
