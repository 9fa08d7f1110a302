import {
  addDays,
  addMonths,
  addYears,
  countDaysBetween,
  getDateObject,
  getDateObjectFromQuerystring,
  getDateQuerystring,
  getDatesInRange,
  getDateTimeObject,
  isDateQuerystringValid,
  subtractMonths,
} from './dates';

test('converts a date to a query string and back', () => {
  expect(getDateQuerystring({ year: 2024 })).toBe('2024-01-01');
  expect(getDateObjectFromQuerystring('2024-03-09')).toEqual(getDateObject(2024, 2, 9));
});

test.each(['2024-03-09', '2024-13-45', '2024-3-9'])('accepts the date %p in a link', (value) => {
  expect(isDateQuerystringValid(value)).toBe(true);
});

test.each(['26-1-1', '0026-01-01', '12026-01-01', '2024-03-09T10:00', '2024-01', 'yesterday', '', 20240309, undefined])(
  'rejects the date %p in a link',
  (value) => {
    expect(isDateQuerystringValid(value)).toBe(false);
  },
);

test('adds days, months and years without changing the time of day', () => {
  expect(addDays(getDateTimeObject(2024, 2, 30, 9, 15), 7)).toEqual(getDateTimeObject(2024, 3, 6, 9, 15));
  expect(addMonths(getDateObject(2024, 10, 30), 3)).toEqual(getDateObject(2025, 1, 28));
  expect(subtractMonths(getDateObject(2024, 2, 31), 1)).toEqual(getDateObject(2024, 1, 29));
  expect(addYears(getDateObject(2024, 1, 29), 1)).toEqual(getDateObject(2025, 1, 28));
});

test('a date range includes its first and last day', () => {
  const [first, last] = [getDateObject(2024, 1, 28), getDateObject(2024, 2, 1)];
  expect(getDatesInRange(first, last).map(getDateQuerystring)).toEqual(['2024-02-28', '2024-02-29', '2024-03-01']);
  expect(getDatesInRange(last, first)).toEqual([]);
  expect(countDaysBetween(first, last)).toBe(2);
});
