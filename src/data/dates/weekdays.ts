import type { IntlShape } from 'react-intl';
import { type DateObject, getWeekdayFromObject } from './dates';

/** The index of a weekday is 0 for the first day of the week in the user's language: Sunday or Monday. */
export const isWeekStartsFromSunday = (locale: string) => locale === 'en' || locale === 'ko';

const getFirstWeekday = (intl: IntlShape) => (isWeekStartsFromSunday(intl.locale) ? 0 : 1);

export const getWeekdayLocalized = ({ date, intl }: { date: DateObject; intl: IntlShape }) =>
  (7 + getWeekdayFromObject(date) - getFirstWeekday(intl)) % 7;

/** Returns the weekdays in the order of the user's language, as numbers from 0 for Sunday to 6 for Saturday. */
export const getDaysOfWeek = (intl: IntlShape) =>
  Array.from({ length: 7 }, (_, weekday) => (weekday + getFirstWeekday(intl)) % 7);

interface WeekdayFormatOptions {
  intl: IntlShape;
  weekday: number;
}

/** February 28, 2021 was a Sunday. */
const format = ({ intl, weekday }: WeekdayFormatOptions, style: 'long' | 'short') =>
  intl.formatDate(Date.UTC(2021, 1, 28 + getFirstWeekday(intl) + weekday), { weekday: style, timeZone: 'UTC' });

export const getWeekDayFormattedLong = (weekday: WeekdayFormatOptions) => format(weekday, 'long');
export const getWeekDayFormattedShort = (weekday: WeekdayFormatOptions) => format(weekday, 'short');
export const getWeekDayFormatted1Char = (weekday: WeekdayFormatOptions) =>
  format(weekday, 'long').charAt(0).toUpperCase();
