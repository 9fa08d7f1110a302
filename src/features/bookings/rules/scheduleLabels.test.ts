import { createIntl } from 'react-intl';
import { getClosedDaysLabel, getWeekdaysFormatted } from './scheduleLabels';

const noop = () => undefined;
const intl = createIntl({ locale: 'en', onError: noop });
const german = createIntl({ locale: 'de', onError: noop });

test('sorts closed days by date, including February 29', () => {
  expect(getClosedDaysLabel(intl, ['12-25', '02-29', '01-01'])).toBe(
    'Closed on January 1, February 29, and December 25.',
  );
  expect(getClosedDaysLabel(intl, [])).toBeUndefined();
  expect(getClosedDaysLabel(intl)).toBeUndefined();
});

test.each([
  [[true, true, false, false, false, false, false], 'Sun and Mon', 'Mo und So'],
  [[true, true, true, true, true, true, true], 'Every Day', 'Every Day'],
  [[], 'Not Selected', 'Not Selected'],
])('formats the open days %j as %s', (openDays, expected, expectedInGerman) => {
  expect(getWeekdaysFormatted(intl, openDays)).toBe(expected);
  expect(getWeekdaysFormatted(german, openDays)).toBe(expectedInGerman);
});
