import { formatDateTimeRelative } from '@/data/dates/dateFormats';
import { getRelativeInterval, type Interval } from '@/data/dates/intervals';
import {
  getDateObjectFromInTimezone,
  getDateStartInTimezone,
  getLastWholeDay,
  getTimestamp,
  type Instant,
} from '@/data/dates/timeZones';

/** Formats the time of an event. For a past event, returns how long ago it was. */
export function getEventShortInterval(event: Interval): string {
  const { endDate, intl, now, timezoneId } = event;
  if (getTimestamp(endDate) > now) return getRelativeInterval(event);
  const lastDay = getLastWholeDay(event);
  if (!lastDay) return formatDateTimeRelative(intl, endDate, now);
  // `formatDateTimeRelative` compares days in the device's time zone, so convert the location's days to it.
  const getDay = (date: Instant) =>
    getDateStartInTimezone({ dateObject: getDateObjectFromInTimezone({ date, timezoneId }) });
  return formatDateTimeRelative(intl, getDay(lastDay), getDay(now));
}
