import { getDateTimeObjectInTimezone } from '@/data/helpers/timeZones';
import { compare, type Measurement, time } from './compare';

const timezoneId = 'Europe/Berlin';
/** 500 bookings of a week, rendered 40 times. */
const instants = Array.from({ length: 20_000 }, (_, index) => Date.now() + (index % 500) * 20 * 60_000);

export const timeZones: Measurement = {
  title: "The location's clock at 20,000 instants, against formatting each with one formatter",
  aim: 0.5,
  run: () => {
    const formatter = new Intl.DateTimeFormat('en-US', {
      timeZone: timezoneId,
      dateStyle: 'short',
      timeStyle: 'medium',
    });
    return compare(
      () => time(() => instants.map((date) => getDateTimeObjectInTimezone({ date, timezoneId }))),
      () => time(() => instants.map((date) => formatter.format(date))),
    );
  },
};
