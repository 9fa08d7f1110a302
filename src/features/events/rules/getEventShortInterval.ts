import { formatDateTimeRelative } from '@/data/helpers/dateFormats';
import { getRelativeInterval } from '@/data/helpers/intervals';
import { getTimestamp } from '@/data/helpers/timeZones';

/** When an event takes place; of a past one only how long ago it was. */
export function getEventShortInterval(event: Parameters<typeof getRelativeInterval>[0]): string {
  const { endDate, intl, now } = event;
  return getTimestamp(endDate) <= now ? formatDateTimeRelative(intl, endDate, now) : getRelativeInterval(event);
}
