import type { IntlShape } from 'react-intl';
import { getTimeConfig } from '@/data/helpers/dateFormats';
import { getDateTimeObject, getUtcFromDateObject } from '@/data/helpers/dates';
import { formatInterval } from '@/data/helpers/intervals';
import type { Time } from './schedule';

/** "9:00 AM – 6:00 PM", or "All day". */
export function formatScheduleInterval({
  fromTime,
  intl,
  toTime,
}: {
  fromTime: Time;
  intl: IntlShape;
  toTime: Time;
}): string {
  const from = formatTimeUTC(intl, fromTime);
  const to = formatTimeUTC(intl, toTime);
  return from === to ? intl.formatMessage({ defaultMessage: 'All day' }) : formatInterval(from, to);
}

const formatTimeUTC = (intl: IntlShape, time: Time) =>
  intl.formatDate(getUtcFromDateObject(getDateTimeObject(1970, 0, 1, ...time)), getTimeConfig('UTC'));
