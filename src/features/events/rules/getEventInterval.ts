import { formatDate } from '@/data/helpers/dateFormats';
import { formatInterval, getDateTimeOptions, type Interval } from '@/data/helpers/intervals';

/** When an event takes place, both ends in full: "Mar 5, 9:00 AM – Mar 5, 11:00 AM". */
export function getEventInterval({ startDate, endDate, intl, ...place }: Interval): string {
  return formatInterval(
    intl.formatDate(startDate, getDateTimeOptions(startDate, place)),
    formatDate(intl, endDate, getDateTimeOptions(endDate, place)),
  );
}
