import {
  type DateObject,
  getDateQuerystring,
  getDatesInRange,
  getUtcFromDateObject,
  subtractMonths,
} from '@/data/dates/dates';
import { DAY, MINUTE } from '@/data/dates/durations';
import {
  getDateEndInTimezone,
  getDateObjectFromInTimezone,
  getDateStartInTimezone,
  getTimezoneOffset,
} from '@/data/dates/timeZones';
import { roundSum } from '@/data/money/prices';
import type { DailySeries } from '@/data/records/statistics';

export interface WithCreateDate {
  createDate?: string;
}

/** Records of each day, oldest day first. */
export type RecordsByDay<R> = { date: string; records: R[] }[];

export type Days = ReturnType<typeof createDays>;

/**
 * The days covered by statistics: from the first of the month eleven months ago until today, in the location's time zone.
 */
export function createDays(timezoneId: string) {
  const today = getDateObjectFromInTimezone({ date: Date.now(), timezoneId });
  const month = { ...today, day: 1 };
  const firstDay = subtractMonths(month, 11);
  const dates = getDatesInRange(firstDay, today).map(getDateQuerystring);
  const todayEnd = getDateEndInTimezone({ dateObject: today, timezoneId });
  const lastDay = getUtcFromDateObject(today) / DAY;

  const getIndex = ({ createDate }: WithCreateDate) => {
    const date = Date.parse(createDate ?? '');
    if (Number.isNaN(date)) return -1;
    const wallClock = date + getTimezoneOffset({ date, timezoneId }) * MINUTE;
    return dates.length - 1 - lastDay + Math.floor(wallClock / DAY);
  };

  const since = (dateObject: DateObject) => {
    const start = getDateStartInTimezone({ dateObject, timezoneId });
    return ({ createDate }: WithCreateDate) => {
      const date = Date.parse(createDate ?? '');
      return date >= start && date < todayEnd;
    };
  };

  /** Groups the records once, because there can be hundreds of thousands that are then counted in several ways. */
  function groupByDay<R extends WithCreateDate>(records: R[]): RecordsByDay<R> {
    const byDay: RecordsByDay<R> = dates.map((date) => ({ date, records: [] }));
    for (const record of records) byDay[getIndex(record)]?.records.push(record);
    return byDay;
  }

  return {
    /** A date in the current month. */
    period: getDateQuerystring(today),
    isInMonth: since(month),
    /** On any of the days. */
    isShown: since(firstDay),
    groupByDay,
    count: (records: WithCreateDate[]) => createDailySeries(groupByDay(records)),
  };
}

/** Sums up a value of the records of each day. By default, counts the records. */
export const createDailySeries = <R>(byDay: RecordsByDay<R>, getValue: (record: R) => number = () => 1): DailySeries =>
  byDay.map(({ date, records }) => ({
    date,
    value: roundSum(records.reduce((sum, record) => sum + getValue(record), 0)),
  }));
