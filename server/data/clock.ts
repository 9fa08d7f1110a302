import { addDays, type DateObject } from '@/data/helpers/dates';
import { MINUTE } from '@/data/helpers/durations';
import { getDateFromDateObject, getDateObjectFromInTimezone } from '@/data/helpers/timeZones';

/** Names times as people at a place do: so many days from today, at an hour of the wall clock there. */
export const createClock =
  (timezoneId: string) =>
  (days: number, hour = 0, minute = 0): string => {
    const today: DateObject = getDateObjectFromInTimezone({ date: Date.now(), timezoneId });
    return new Date(
      getDateFromDateObject({ date: { ...addDays(today, days), hour, minute }, timezoneId }),
    ).toISOString();
  };

export const fromNow = (minutes: number) => new Date(Date.now() + minutes * MINUTE).toISOString();
