import { createIntl } from 'react-intl';
import { getDateObject } from './dates';
import { getWeekDayFormatted1Char, getWeekDayFormattedLong, getWeekdayLocalized } from './weekdays';

test.each([
  ['en', 0, 'Sunday', 'S'],
  ['ko', 0, '일요일', '일'],
  ['en-GB', 6, 'Monday', 'M'],
  ['de', 6, 'Montag', 'M'],
  ['ru', 6, 'понедельник', 'П'],
])('in "%s", Sunday has the index %d, and the first weekday is %s', (locale, sunday, firstDay, initial) => {
  const intl = createIntl({ locale });
  expect(getWeekdayLocalized({ date: getDateObject(2024, 5, 23), intl })).toBe(sunday);
  expect(getWeekDayFormattedLong({ intl, weekday: 0 })).toBe(firstDay);
  expect(getWeekDayFormatted1Char({ intl, weekday: 0 })).toBe(initial);
});
