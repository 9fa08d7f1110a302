import { addDays, type DateObject } from '@/data/dates/dates';
import { MINUTE } from '@/data/dates/durations';
import { getDateFromDateObject, getDateObjectFromInTimezone } from '@/data/dates/timeZones';
import { toIsoString } from '../records';

/** Returns the date of a local time at a location, a number of days from today. */
export const createLocalDateGetter =
  (timezoneId: string) =>
  (days: number, hour = 0, minute = 0): string => {
    const today: DateObject = getDateObjectFromInTimezone({ date: Date.now(), timezoneId });
    return new Date(
      getDateFromDateObject({ date: { ...addDays(today, days), hour, minute }, timezoneId }),
    ).toISOString();
  };

export const minutesFromNow = (minutes: number) => toIsoString(Date.now() + minutes * MINUTE);
