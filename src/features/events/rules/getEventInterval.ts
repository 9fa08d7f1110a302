import { formatDate } from '@/data/dates/dateFormats';
import { formatInterval, formatWholeDays, getDateTimeFormatOptions, type Interval } from '@/data/dates/intervals';

/** Formats the time of an event. Both ends contain the date, such as "Mar 5, 9:00 AM – Mar 5, 11:00 AM". */
export function getEventInterval(event: Interval): string {
  const { startDate, endDate, intl } = event;
  return (
    formatWholeDays(event) ??
    formatInterval(
      intl.formatDate(startDate, getDateTimeFormatOptions(startDate, event)),
      formatDate(intl, endDate, getDateTimeFormatOptions(endDate, event)),
    )
  );
}
