import { getDateQuerystring, getDatesInRange, getUtcFromDateObject, subtractMonths } from '@/data/helpers/dates';
import { DAY, MINUTE } from '@/data/helpers/durations';
import { getSumRounded } from '@/data/helpers/prices';
import {
  getDateEndInTimezone,
  getDateObjectFromInTimezone,
  getDateStartInTimezone,
  getTimezoneOffset,
} from '@/data/helpers/timeZones';
import type { DailySeries } from '@/data/records/figures';

export interface Dated {
  createDate?: string;
}

/** The oldest day first. */
export type ByDay<R> = { date: string; records: R[] }[];

export type Days = ReturnType<typeof createDays>;

/** The days of a location that figures tell about, the last being today, and what is counted by them. */
export function createDays(timezoneId: string, now = Date.now()) {
  const today = getDateObjectFromInTimezone({ date: now, timezoneId });
  const dates = getDatesInRange(subtractMonths({ ...today, day: 1 }, 11), today).map(getDateQuerystring);
  const monthStart = getDateStartInTimezone({ dateObject: { ...today, day: 1 }, timezoneId });
  const todayEnd = getDateEndInTimezone({ dateObject: today, timezoneId });
  const lastDay = getUtcFromDateObject(today) / DAY;

  const getIndex = ({ createDate }: Dated) => {
    const date = Date.parse(createDate ?? '');
    if (Number.isNaN(date)) return -1;
    const wallClock = date + getTimezoneOffset({ date, timezoneId }) * MINUTE;
    return dates.length - 1 - lastDay + Math.floor(wallClock / DAY);
  };

  /** Hundreds of thousands of records are sorted once, while somebody waits, and then counted in many ways. */
  function sort<R extends Dated>(records: R[]): ByDay<R> {
    const byDay: ByDay<R> = dates.map((date) => ({ date, records: [] }));
    for (const record of records) byDay[getIndex(record)]?.records.push(record);
    return byDay;
  }

  return {
    /** A date inside the current month. */
    period: getDateQuerystring(today),
    isInMonth: ({ createDate }: Dated) => {
      const date = Date.parse(createDate ?? '');
      return date >= monthStart && date < todayEnd;
    },
    sort,
    count: (records: Dated[]) => count(sort(records)),
  };
}

/** How many records came on each day, or what they amount to. */
export const count = <R>(byDay: ByDay<R>, getValue: (record: R) => number = () => 1): DailySeries =>
  byDay.map(({ date, records }) => ({
    date,
    value: getSumRounded(records.reduce((sum, record) => sum + getValue(record), 0)),
  }));
