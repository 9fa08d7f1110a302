import { DAY, MINUTE } from './durations';

/** A calendar day without a time zone. `month` starts at 0. */
export interface DateObject {
  year: number;
  month: number;
  day: number;
}

/** Date and time on a clock, without a time zone. */
export interface DateTimeObject extends DateObject {
  hour: number;
  minute: number;
}

export const getDateObject = (year: number, month = 0, day = 1): DateObject => ({ year, month, day });

export const getDateTimeObject = (year: number, month = 0, day = 1, hour = 0, minute = 0): DateTimeObject => ({
  year,
  month,
  day,
  hour,
  minute,
});

/**
 * Converts a date in UTC to a timestamp. Values out of range carry over: day 0 is the last day of the previous month.
 */
export function getUtcFromDateObject({ year, month, day, hour = 0, minute = 0 }: DateObject & Partial<DateTimeObject>) {
  // `Date.UTC` would convert the years 0 to 99 to 1900 to 1999.
  return new Date(0).setUTCFullYear(year, month, day) + (hour * 60 + minute) * MINUTE;
}

export function getDateTimeObjectFromUtc(timestamp: number): DateTimeObject {
  const date = new Date(timestamp);
  return {
    year: date.getUTCFullYear(),
    month: date.getUTCMonth(),
    day: date.getUTCDate(),
    hour: date.getUTCHours(),
    minute: date.getUTCMinutes(),
  };
}

/** Returns 0 for Sunday to 6 for Saturday. */
export const getWeekdayFromObject = (date: DateObject) => new Date(getUtcFromDateObject(date)).getUTCDay();

/** Formats a day as "2024-03-09". The alphabetical order of these texts is chronological. */
export function getDateQuerystring({ year, month = 0, day = 1 }: Pick<DateObject, 'year'> & Partial<DateObject>) {
  return `${year}-${padToTwoDigits(month + 1)}-${padToTwoDigits(day)}`;
}

export const padToTwoDigits = (number: number) => String(number).padStart(2, '0');

export function getDateObjectFromQuerystring(text: string): DateObject {
  const [year, month, day] = text.split('-').map(Number);
  return { year: year ?? Number.NaN, month: (month ?? Number.NaN) - 1, day: day ?? Number.NaN };
}

/** Whether a value from a URL is a date. The year needs four digits, so that dates can be sorted as texts. */
export const isDateQuerystringValid = (value: unknown): value is string =>
  typeof value === 'string' && /^[1-9]\d{3}-\d{1,2}-\d{1,2}$/.test(value);

/** Adds calendar days. The time of day stays the same. */
export function addDays<Day extends DateObject>(date: Day, days: number): Day {
  return replaceDay(date, { year: date.year, month: date.month, day: date.day + days });
}

export const subtractDays = <Day extends DateObject>(date: Day, days: number) => addDays(date, -days);

/** Adds months. If the target month is too short, returns its last day. */
export function addMonths<Day extends DateObject>(date: Day, months: number): Day {
  const { year, month, day } = date;
  const lastDay = new Date(getUtcFromDateObject({ year, month: month + months + 1, day: 0 })).getUTCDate();
  return replaceDay(date, { year, month: month + months, day: Math.min(day, lastDay) });
}

export const subtractMonths = <Day extends DateObject>(date: Day, months: number) => addMonths(date, -months);

export const addYears = <Day extends DateObject>(date: Day, years: number) => addMonths(date, 12 * years);

function replaceDay<Day extends DateObject>(date: Day, movedDay: DateObject): Day {
  const { year, month, day } = getDateTimeObjectFromUtc(getUtcFromDateObject(movedDay));
  return { ...date, year, month, day };
}

/** Returns all days from `first` to `last`, or none if `last` is earlier. */
export function getDatesInRange(first: DateObject, last: DateObject): DateObject[] {
  const days: DateObject[] = [];
  const end = getUtcFromDateObject(last);
  for (let day = first; getUtcFromDateObject(day) <= end; day = addDays(day, 1)) days.push(day);
  return days;
}

/** Returns the number of days from `first` to `last`. It is negative if `last` is earlier. */
export const countDaysBetween = (first: DateObject, last: DateObject) =>
  (getUtcFromDateObject(last) - getUtcFromDateObject(first)) / DAY;
