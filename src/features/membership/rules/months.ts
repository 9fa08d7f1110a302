import type { IntlShape } from 'react-intl';
import { getDateObjectFromInTimezone } from '@/data/helpers/timeZones';

/** This month and the one before, as the location's calendar has them. */
export function getMonthNames(intl: IntlShape, timezoneId: string, now: number): [current: string, previous: string] {
  const { year, month } = getDateObjectFromInTimezone({ date: now, timezoneId });
  const format = (index: number) => {
    // The middle of a month is in that month wherever the reader is.
    const name = intl.formatDate(Date.UTC(year, index, 15), { month: 'long', timeZone: 'UTC' });
    return name.charAt(0).toUpperCase() + name.slice(1);
  };
  return [format(month), format(month - 1)];
}
