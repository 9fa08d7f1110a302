import { addDays, type DateObject } from '@/data/dates/dates';
import { MINUTE } from '@/data/dates/durations';
import { getDateFromDateObject, getDateObjectFromInTimezone } from '@/data/dates/timeZones';

/** Names times as people at a place do: so many days from today, at an hour of the wall clock there. */
export const createLocalTimes =
  (timezoneId: string) =>
  (days: number, hour = 0, minute = 0): string => {
    const today: DateObject = getDateObjectFromInTimezone({ date: Date.now(), timezoneId });
    return new Date(
      getDateFromDateObject({ date: { ...addDays(today, days), hour, minute }, timezoneId }),
    ).toISOString();
  };

export const fromNow = (minutes: number) => new Date(Date.now() + minutes * MINUTE).toISOString();
