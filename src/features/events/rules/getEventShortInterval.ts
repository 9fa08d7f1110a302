import { formatDateTimeRelative } from '@/data/dates/dateFormats';
import { getRelativeInterval, type Interval } from '@/data/dates/intervals';
import {
  getDateObjectFromInTimezone,
  getDateStartInTimezone,
  getLastWholeDay,
  getTimestamp,
  type Instant,
} from '@/data/dates/timeZones';

/** When an event takes place; of a past one only how long ago it was. */
export function getEventShortInterval(event: Interval): string {
  const { endDate, intl, now, timezoneId } = event;
  if (getTimestamp(endDate) > now) return getRelativeInterval(event);
  const lastDay = getLastWholeDay(event);
  if (!lastDay) return formatDateTimeRelative(intl, endDate, now);
  // How long ago is told by the device's calendar: there, these are the same days.
  const getDay = (date: Instant) =>
    getDateStartInTimezone({ dateObject: getDateObjectFromInTimezone({ date, timezoneId }) });
  return formatDateTimeRelative(intl, getDay(lastDay), getDay(now));
}
