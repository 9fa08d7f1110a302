import type { DateObject, DateTimeObject } from './dates';
import { addDays, getDateQuerystring, getDateTimeObjectFromUtc, getUtcFromDateObject, padToTwoDigits } from './dates';
import { DAY, MINUTE } from './durations';

/** A point in time: milliseconds, as the app reckons with, or the server's ISO 8601 text. */
export type Instant = number | string | Date;

export const getTimestamp = (date: Instant) => new Date(date).getTime();

/** Formatters, and the engine of phones, keep the zone in which the app started: they are told the device's own. */
let deviceTimezoneId: string | undefined;

export const getDeviceTimezoneId = () => deviceTimezoneId;

export function setDeviceTimezoneId(timezoneId: string | undefined) {
  deviceTimezoneId = timezoneId;
}

type GetOffset = (timestamp: number) => number;

const getDeviceOffset: GetOffset = (timestamp) => -new Date(timestamp).getTimezoneOffset();

const offsetGettersByTimeZone = new Map<string, GetOffset>();

/**
 * Formatting an instant is the only way to learn a zone's offset, and it is slow where calendars draw hundreds
 * of bookings. An offset that is the same at both ends of a day holds all day, so that it is looked up once.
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
    // Some engines write midnight as 24:00.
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

/** Without a zone, here and in all that follows, the device's own is meant. */
interface ZonedInstant {
  date: Instant;
  timezoneId?: string;
}

/** How many minutes the zone's clocks are ahead of UTC at an instant. */
export const getTimezoneOffset = ({ date, timezoneId }: ZonedInstant) =>
  getOffsetGetter(timezoneId)(getTimestamp(date));

/** What the zone's clocks show at an instant. */
export const getDateTimeObjectInTimezone = ({ date, timezoneId }: ZonedInstant) =>
  getDateTimeObjectFromUtc(getTimestamp(date) + getTimezoneOffset({ date, timezoneId }) * MINUTE);

/** The calendar day that it is in the zone at an instant. */
export function getDateObjectFromInTimezone(instant: ZonedInstant): DateObject {
  const { year, month, day } = getDateTimeObjectInTimezone(instant);
  return { year, month, day };
}

/**
 * The instant at which the zone's clocks show these fields. Of a time that comes twice when clocks are set back,
 * it is the first; a time that is skipped when they are set forward lands as much later as they skip.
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

/** The start of the next day. */
export const getDateEndInTimezone = ({ dateObject, timezoneId }: ZonedDay) =>
  getDateStartInTimezone({ dateObject: addDays(dateObject, 1), timezoneId });

/** Whether a day starts at an instant: at midnight, or at 1 AM where clocks are set forward at midnight. */
const isStartOfDay = (date: number, timezoneId?: string) =>
  getDateStartInTimezone({ dateObject: getDateObjectFromInTimezone({ date, timezoneId }), timezoneId }) === date;

/**
 * The last day of what lasts whole days by the clocks of its place, as an instant within it. People tell such a time in
 * days; nothing for any other. Most ends at the midnight after, a subscription a minute before.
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

/** Whether two instants fall on the same day in the zone. */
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

/** What depends on the current time is told it: components read it with `useClock`, and follow it. */
interface InstantAndNow extends ZonedInstant {
  now: Instant;
}

/** Whether people can call a day "today": it is that there, and for the reader, who may be elsewhere. */
export function isDateToday({ date, now, timezoneId }: InstantAndNow): boolean {
  const getToday = (zone?: string) => getDateQuerystring(getDateObjectFromInTimezone({ date: now, timezoneId: zone }));
  return isDatesEqual({ dateLeft: date, dateRight: now, timezoneId }) && getToday(timezoneId) === getToday();
}

export const isYearToday = ({ date, now, timezoneId }: InstantAndNow) =>
  getDateObjectFromInTimezone({ date, timezoneId }).year ===
  getDateObjectFromInTimezone({ date: now, timezoneId }).year;

/** An offset from UTC as "+05:30". */
export function getTimezoneGMTByOffset(minutes: number): string {
  const distance = Math.abs(minutes);
  return `${minutes < 0 ? '-' : '+'}${padToTwoDigits(Math.floor(distance / 60))}:${padToTwoDigits(distance % 60)}`;
}
