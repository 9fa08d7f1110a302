import { createIntl } from 'react-intl';
import { addDays, getDateObjectFromQuerystring, getDateQuerystring } from '@/data/dates/dates';
import { getDateFromDateObject } from '@/data/dates/timeZones';
import { getChart, getStackTotal, getYearWeekQs, type Period } from './periods';

const intl = createIntl({ locale: 'en-GB' });
const english = createIntl({ locale: 'en' });
const organization = { timezoneId: 'Asia/Seoul' };

/** Creates a series with the same value on each day. `until` is the last day. */
const everyDay = (until: string, days: number, value = 1) =>
  Array.from({ length: days }, (_, index) => ({
    date: getDateQuerystring(addDays(getDateObjectFromQuerystring(until), index + 1 - days)),
    value,
  }));

const cut = (today: string, period: Period, stacks = [{ values: everyDay(today, 400) }], reader = intl) => {
  const date = { ...getDateObjectFromQuerystring(today), hour: 0, minute: 30 };
  const now = getDateFromDateObject({ date, timezoneId: organization.timezoneId });
  const {
    axisXTickFormat,
    axisXTickValues,
    stacks: cutStacks,
  } = getChart({ intl: reader, organization, period, stacks, now });
  return { labels: axisXTickValues.map(axisXTickFormat), keys: axisXTickValues, stacks: cutStacks };
};

test.each([
  ['2025-01-05', '2025-1', '2025-2'],
  ['2025-01-06', '2025-2', '2025-2'],
  ['2025-01-04', '2025-1', '2025-1'],
  ['2024-12-31', '2024-53', '2024-53'],
])('returns the week of %s: %s if weeks start on Monday, %s if they start on Sunday', (text, monday, sunday) => {
  const day = getDateObjectFromQuerystring(text);
  expect([getYearWeekQs(day, intl), getYearWeekQs(day, english)]).toEqual([monday, sunday]);
});

test('adds up daily values by day or month, up to the current day at the location', () => {
  expect(cut('2024-03-02', '7days')).toMatchObject({
    labels: ['25', '26', '27', '28', '29', '1', '2'],
    stacks: [{ values: [1, 1, 1, 1, 1, 1, 1].map((value) => ({ value })) }],
  });
  const months = cut('2024-03-31', '12months');
  expect([months.keys[0], months.labels[0], months.keys[10], months.labels[11]]).toEqual([
    '2023-04',
    'Apr',
    '2024-02',
    'Mar',
  ]);
  expect(months.stacks[0]?.values.map(({ value }) => value)).toEqual([30, 31, 30, 31, 31, 30, 31, 30, 31, 31, 29, 31]);
});

test('includes all seven days of each week around New Year', () => {
  for (let day = 0; day < 200; day += 13)
    for (const reader of [intl, english]) {
      const today = getDateQuerystring(addDays({ year: 2024, month: 11, day: 27 }, day));
      const values = cut(today, '26weeks', undefined, reader).stacks[0]?.values.map(({ value }) => value) ?? [];
      expect(values.slice(0, -1)).toEqual(Array(25).fill(7));
      expect(values.at(-1)).toBeGreaterThan(0);
    }
});

test('sorts stacks by size, and merges all except the six largest', () => {
  const today = '2024-05-09';
  const stacks = [1, 5, 3, 8, 2, 7, 6, 4].map((value) => ({ name: `of ${value}`, values: everyDay(today, 7, value) }));
  // The largest series, but only before the period.
  stacks.push({ name: 'old', values: everyDay('2024-01-01', 30, 1000) });
  const chart = cut(today, '7days', stacks);
  expect(chart.stacks.map(({ name }) => name)).toEqual(['of 8', 'of 7', 'of 6', 'of 5', 'of 4', 'of 3', 'Other']);
  expect(chart.stacks.map(getStackTotal).at(-1)).toBe(7 * 3);
  expect(cut(today, '7days', stacks.slice(0, 7)).stacks).toHaveLength(7);
});
