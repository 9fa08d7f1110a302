import type { IntlShape } from 'react-intl';
import { getDateObjectFromInTimezone } from '@/data/dates/timeZones';
import { capitalize } from '@/data/texts/texts';

/** Returns the names of the current and the previous month in the location's time zone. */
export function getMonthNames(intl: IntlShape, timezoneId: string, now: number): [current: string, previous: string] {
  const { year, month } = getDateObjectFromInTimezone({ date: now, timezoneId });
  const format = (index: number) => {
    return capitalize(intl.formatDate(Date.UTC(year, index, 15), { month: 'long', timeZone: 'UTC' }));
  };
  return [format(month), format(month - 1)];
}
