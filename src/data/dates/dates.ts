import { DAY, MINUTE } from './durations';

/** A day of the calendar, wherever that is. Months count from 0. */
export interface DateObject {
  year: number;
  month: number;
  day: number;
}

/** What the clocks of some place show. */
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

/** The instant at which clocks on UTC show these fields. Fields out of range carry over: day 0 ends the month before. */
export function getUtcFromDateObject({ year, month, day, hour = 0, minute = 0 }: DateObject & Partial<DateTimeObject>) {
  // Date.UTC would take the years 0 to 99 for 1900 to 1999.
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

/** 0 for Sunday to 6 for Saturday. */
export const getWeekdayFromObject = (date: DateObject) => new Date(getUtcFromDateObject(date)).getUTCDay();

/** The day as "2024-03-09". Such texts sort in the order of the calendar. */
export function getDateQuerystring({ year, month = 0, day = 1 }: Pick<DateObject, 'year'> & Partial<DateObject>) {
  return `${year}-${padToTwoDigits(month + 1)}-${padToTwoDigits(day)}`;
}

export const padToTwoDigits = (number: number) => String(number).padStart(2, '0');

export function getDateObjectFromQuerystring(text: string): DateObject {
  const [year, month, day] = text.split('-').map(Number);
  return { year: year ?? Number.NaN, month: (month ?? Number.NaN) - 1, day: day ?? Number.NaN };
}

/** Whether a value that came with a link names a day. Only years of four digits sort, as texts, in their order. */
export const isDateQuerystringValid = (value: unknown): value is string =>
  typeof value === 'string' && /^[1-9]\d{3}-\d{1,2}-\d{1,2}$/.test(value);

/** Moves a day, or a day and time, on the calendar. The time stays what it was. */
export function addDays<Day extends DateObject>(date: Day, days: number): Day {
  return replaceDay(date, { year: date.year, month: date.month, day: date.day + days });
}

export const subtractDays = <Day extends DateObject>(date: Day, days: number) => addDays(date, -days);

/** The same day of another month, or that month's last day where it is shorter. */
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

/** Every day from the first to the last; none when they are the wrong way round. */
export function getDatesInRange(first: DateObject, last: DateObject): DateObject[] {
  const days: DateObject[] = [];
  const end = getUtcFromDateObject(last);
  for (let day = first; getUtcFromDateObject(day) <= end; day = addDays(day, 1)) days.push(day);
  return days;
}

/** How many days lie from the first to the last; negative when they are the wrong way round. */
export const countDaysBetween = (first: DateObject, last: DateObject) =>
  (getUtcFromDateObject(last) - getUtcFromDateObject(first)) / DAY;
