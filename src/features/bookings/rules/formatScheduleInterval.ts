import type { IntlShape } from 'react-intl';
import { getTimeConfig } from '@/data/dates/dateFormats';
import { getDateTimeObject, getUtcFromDateObject } from '@/data/dates/dates';
import { formatInterval } from '@/data/dates/intervals';
import type { TimeOfDay } from './schedule';

/** Formats opening hours, such as "9:00 AM – 6:00 PM" or "All day". */
export function formatScheduleInterval({
  fromTime,
  intl,
  toTime,
}: {
  fromTime: TimeOfDay;
  intl: IntlShape;
  toTime: TimeOfDay;
}): string {
  const from = formatTimeUTC(intl, fromTime);
  const to = formatTimeUTC(intl, toTime);
  return from === to ? intl.formatMessage({ defaultMessage: 'All day' }) : formatInterval(from, to);
}

const formatTimeUTC = (intl: IntlShape, time: TimeOfDay) =>
  intl.formatDate(getUtcFromDateObject(getDateTimeObject(1970, 0, 1, ...time)), getTimeConfig('UTC'));
