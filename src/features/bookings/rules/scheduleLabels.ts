import type { IntlShape } from 'react-intl';
import { getDaysOfWeek, getWeekDayFormattedShort } from '@/data/dates/weekdays';

/** "25 December" of "12-25". The year is one that has a 29th of February. */
export function formatClosedDay(intl: IntlShape, monthAndDay: string): string {
  const [month = 1, day = 1] = monthAndDay.split('-').map(Number);
  return intl.formatDate(Date.UTC(1972, month - 1, day), { timeZone: 'UTC', day: 'numeric', month: 'long' });
}

/** The days on which a location is closed every year; nothing when there are none. */
export function getClosedDaysLabel(intl: IntlShape, closedDays: readonly string[] = []): string | undefined {
  if (closedDays.length === 0) return undefined;
  const days = [...closedDays].sort().map((day) => formatClosedDay(intl, day));
  return intl.formatMessage({ defaultMessage: 'Closed on {days}.' }, { days: intl.formatList(days) });
}

/** The days of the week on which a location opens; they are given from Sunday on. */
export function getWeekdaysFormatted(intl: IntlShape, openDays: readonly boolean[]): string {
  const names = getDaysOfWeek(intl).flatMap((day, weekday) =>
    openDays[day] ? getWeekDayFormattedShort({ intl, weekday }) : [],
  );
  if (names.length === 0) return intl.formatMessage({ defaultMessage: 'Not Selected' });
  return names.length === 7 ? intl.formatMessage({ defaultMessage: 'Every Day' }) : intl.formatList(names);
}
