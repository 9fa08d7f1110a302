import type { IntlShape } from 'react-intl';
import { getDaysOfWeek, getWeekDayFormattedShort } from '@/data/dates/weekdays';

/** Formats "12-25" as "25 December". Uses a leap year, so that February 29 exists. */
export function formatClosedDay(intl: IntlShape, monthAndDay: string): string {
  const [month = 1, day = 1] = monthAndDay.split('-').map(Number);
  return intl.formatDate(Date.UTC(1972, month - 1, day), { timeZone: 'UTC', day: 'numeric', month: 'long' });
}

/** Lists the days on which a location is closed every year. Undefined if there are none. */
export function getClosedDaysLabel(intl: IntlShape, closedDays: readonly string[] = []): string | undefined {
  if (closedDays.length === 0) return undefined;
  const days = [...closedDays].sort().map((day) => formatClosedDay(intl, day));
  return intl.formatMessage({ defaultMessage: 'Closed on {days}.' }, { days: intl.formatList(days) });
}

/** Lists the weekdays on which a location is open. `openDays` starts with Sunday. */
export function getWeekdaysFormatted(intl: IntlShape, openDays: readonly boolean[]): string {
  const names = getDaysOfWeek(intl).flatMap((day, weekday) =>
    openDays[day] ? getWeekDayFormattedShort({ intl, weekday }) : [],
  );
  if (names.length === 0) return intl.formatMessage({ defaultMessage: 'Not Selected' });
  return names.length === 7 ? intl.formatMessage({ defaultMessage: 'Every Day' }) : intl.formatList(names);
}
