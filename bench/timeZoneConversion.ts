import { getDateTimeObjectInTimezone } from '@/data/dates/timeZones';
import { compareDurations, type Measurement, measureDuration } from './compareDurations';

const timezoneId = 'Europe/Berlin';
/** 500 bookings of a week, rendered 40 times. */
const timestamps = Array.from({ length: 20_000 }, (_, index) => Date.now() + (index % 500) * 20 * 60_000);

export const timeZoneConversion: Measurement = {
  title: "The location's clock at 20,000 instants, against formatting each with one formatter",
  aim: 0.5,
  run: () => {
    const formatter = new Intl.DateTimeFormat('en-US', {
      timeZone: timezoneId,
      dateStyle: 'short',
      timeStyle: 'medium',
    });
    return compareDurations(
      () => measureDuration(() => timestamps.map((date) => getDateTimeObjectInTimezone({ date, timezoneId }))),
      () => measureDuration(() => timestamps.map((date) => formatter.format(date))),
    );
  },
};
