import { getDateQuerystring, getDatesInRange, getUtcFromDateObject, subtractMonths } from '@/data/helpers/dates';
import { DAY, MINUTE } from '@/data/helpers/durations';
import { getSumRounded } from '@/data/helpers/prices';
import { getDateObjectFromInTimezone, getTimezoneOffset } from '@/data/helpers/timeZones';
import type { DailySeries } from '@/data/records/figures';

export interface Dated {
  createDate?: string;
}

export type Days = ReturnType<typeof createDays>;

/** The days of a location that figures tell about, the last being today, and what is counted by them. */
export function createDays(timezoneId: string, now = Date.now()) {
  const today = getDateObjectFromInTimezone({ date: now, timezoneId });
  const dates = getDatesInRange(subtractMonths({ ...today, day: 1 }, 11), today).map(getDateQuerystring);
  const startOfMonth = dates.length - today.day;
  const lastDay = getUtcFromDateObject(today) / DAY;

  /** Hundreds of thousands of records are counted while somebody waits. */
  const getIndex = ({ createDate }: Dated) => {
    const date = Date.parse(createDate ?? '');
    if (Number.isNaN(date)) return -1;
    const wallClock = date + getTimezoneOffset({ date, timezoneId }) * MINUTE;
    return dates.length - 1 - lastDay + Math.floor(wallClock / DAY);
  };
  const isCounted = (index: number) => index >= 0 && index < dates.length;

  return {
    /** A date inside the current month. */
    period: getDateQuerystring(today),

    isInMonth: (record: Dated) => {
      const index = getIndex(record);
      return isCounted(index) && index >= startOfMonth;
    },

    /** How many records came on each day, or what they amount to. */
    count<R extends Dated>(records: R[], getValue: (record: R) => number = () => 1): DailySeries {
      const values = new Array<number>(dates.length).fill(0);
      for (const record of records) {
        const index = getIndex(record);
        if (isCounted(index)) values[index] = (values[index] ?? 0) + getValue(record);
      }
      return dates.map((date, index) => ({ date, value: getSumRounded(values[index] ?? 0) }));
    },
  };
}
