import type { IntlShape } from 'react-intl';
import { getDateObjectFromInTimezone } from '@/data/dates/timeZones';
import { capitalize } from '@/data/texts/texts';

/** This month and the one before, as the location's calendar has them. */
export function getMonthNames(intl: IntlShape, timezoneId: string, now: number): [current: string, previous: string] {
  const { year, month } = getDateObjectFromInTimezone({ date: now, timezoneId });
  const format = (index: number) => {
    // The middle of a month is in that month wherever the reader is.
    return capitalize(intl.formatDate(Date.UTC(year, index, 15), { month: 'long', timeZone: 'UTC' }));
  };
  return [format(month), format(month - 1)];
}
