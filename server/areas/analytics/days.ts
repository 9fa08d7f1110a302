import { getDateQuerystring, getDatesInRange, subtractMonths } from '@/data/helpers/dates';
import { getSumRounded } from '@/data/helpers/prices';
import { getDateObjectFromInTimezone } from '@/data/helpers/timeZones';
import type { DailySeries } from '@/data/records/figures';

export interface Dated {
  createDate?: string;
}

export type Days = ReturnType<typeof createDays>;

/** The days of a location that figures tell about, the last being today, and what is counted by them. */
export function createDays(timezoneId: string, now = Date.now()) {
  const today = getDateObjectFromInTimezone({ date: now, timezoneId });
  const dates = getDatesInRange(subtractMonths({ ...today, day: 1 }, 11), today).map(getDateQuerystring);
  const indexes = new Map(dates.map((date, index) => [date, index]));
  const startOfMonth = dates.length - today.day;

  const getIndex = ({ createDate }: Dated) =>
    createDate
      ? indexes.get(getDateQuerystring(getDateObjectFromInTimezone({ date: createDate, timezoneId })))
      : undefined;

  return {
    /** A date inside the current month. */
    period: getDateQuerystring(today),

    isInMonth: (record: Dated) => (getIndex(record) ?? -1) >= startOfMonth,

    /** How many records came on each day, or what they amount to. */
    count<R extends Dated>(records: R[], getValue: (record: R) => number = () => 1): DailySeries {
      const values = new Array<number>(dates.length).fill(0);
      for (const record of records) {
        const index = getIndex(record);
        if (index !== undefined) values[index] = (values[index] ?? 0) + getValue(record);
      }
      return dates.map((date, index) => ({ date, value: getSumRounded(values[index] ?? 0) }));
    },
  };
}
