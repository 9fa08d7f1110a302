import { createIntl } from 'react-intl';
import { loadFormatter } from '@/i18n/formatter';
import { uses24HourClock } from '@/platform/clock';
import { formatTimeAgo, formatTimeRelativeOrDate, selectUnit } from './dateFormats';
import { setDeviceTimeZone } from './deviceTimeZoneForTests';
import { getInterval, getRelativeInterval, isIntervalInInterval } from './intervals';

jest.mock('@/platform/clock', () => ({ uses24HourClock: jest.fn(() => false) }));

const now = Date.parse('2024-05-15T10:00:00Z');
const [MINUTE, HOUR, DAY] = [60_000, 3_600_000, 86_400_000];

/** Replaces the special spaces of some locales by normal ones. */
const plain = (text: string) => text.replace(/\s/g, ' ');

setDeviceTimeZone('UTC');

describe("a booking's time relative to now", () => {
  test.each([
    ['on one day', '2024-05-20T09:00Z', '2024-05-20T11:00Z', 'UTC', 'May 20, 9:00 AM – 11:00 AM'],
    ['on two days', '2024-05-20T09:00Z', '2024-05-21T11:00Z', 'UTC', 'May 20, 9:00 AM – May 21, 11:00 AM'],
    [
      'that starts in another year',
      '2023-12-31T09:00Z',
      '2024-01-01T11:00Z',
      'UTC',
      'Dec 31, 2023, 9:00 AM – Jan 1, 11:00 AM',
    ],
    [
      'in another time zone',
      '2024-05-20T09:00Z',
      '2024-05-20T11:00Z',
      'Asia/Kolkata',
      'May 20, 2:30 PM – 4:30 PM GMT+5:30',
    ],
    [
      'in another time zone with the same time',
      '2024-05-20T09:00Z',
      '2024-05-20T11:00Z',
      'Africa/Abidjan',
      'May 20, 9:00 AM – 11:00 AM',
    ],
    ['that has started', '2024-05-15T09:00Z', '2024-05-15T11:00Z', 'UTC', 'Now until 11:00 AM'],
    ['that starts now', '2024-05-15T10:00Z', '2024-05-15T11:00Z', 'UTC', 'Now until 11:00 AM'],
    ['earlier today', '2024-05-15T09:00Z', '2024-05-15T10:00Z', 'UTC', 'Today, 9:00 AM – 10:00 AM'],
    [
      'on a day that is today only at the location',
      '2024-05-15T12:00Z',
      '2024-05-15T13:00Z',
      'Pacific/Kiritimati',
      'May 16, 2:00 AM – 3:00 AM GMT+14',
    ],
    ['from today until tomorrow', '2024-05-15T12:00Z', '2024-05-16T09:00Z', 'UTC', 'Today, 12:00 PM – May 16, 9:00 AM'],
  ])('formats a booking %s', (_, startDate, endDate, timezoneId, text) => {
    const intl = createIntl({ locale: 'en' });
    expect(plain(getRelativeInterval({ startDate, endDate, timezoneId, intl, now }))).toBe(text);
  });

  test("uses the device's 12- or 24-hour setting in every language", () => {
    jest.mocked(uses24HourClock).mockReturnValue(true);
    const dates = { now, startDate: '2024-05-20T00:00Z', endDate: '2024-05-20T13:30Z', timezoneId: 'UTC' };
    expect(getInterval({ ...dates, intl: createIntl({ locale: 'en' }) })).toBe('May 20, 00:00 – 13:30');
    jest.mocked(uses24HourClock).mockReturnValue(false);
    expect(plain(getInterval({ ...dates, intl: createIntl({ locale: 'de' }) }))).toBe('20. Mai, 12:00 AM – 1:30 PM');
  });
});

describe('whole days without times, and other intervals with times', () => {
  test.each([
    ['one day', 'UTC', '2024-05-20T00:00Z', '2024-05-21T00:00Z', 'May 20'],
    ['several days', 'UTC', '2024-05-20T00:00Z', '2024-05-23T00:00Z', 'May 20 – May 22'],
    ['around New Year', 'UTC', '2024-12-31T00:00Z', '2025-01-02T00:00Z', 'Dec 31 – Jan 1, 2025'],
    ['a day in another time zone', 'Asia/Kolkata', '2024-05-19T18:30Z', '2024-05-20T18:30Z', 'May 20'],
    [
      "a whole day only in the user's time zone",
      'Asia/Kolkata',
      '2024-05-20T00:00Z',
      '2024-05-21T00:00Z',
      'May 20, 5:30 AM – May 21, 5:30 AM GMT+5:30',
    ],
    ['a day of 23 hours', 'Europe/Berlin', '2024-03-30T23:00Z', '2024-03-31T22:00Z', 'Mar 31'],
    ['a day of 25 hours', 'Europe/Berlin', '2024-10-26T22:00Z', '2024-10-27T23:00Z', 'Oct 27'],
    [
      '24 hours of a day of 25 hours',
      'Europe/Berlin',
      '2024-10-26T22:00Z',
      '2024-10-27T22:00Z',
      'Oct 27, 12:00 AM – 11:00 PM GMT+1',
    ],
    ['a day that starts at 1 AM', 'Africa/Cairo', '2024-04-25T22:00Z', '2024-04-26T21:00Z', 'Apr 26'],
    ['yesterday', 'UTC', '2024-05-14T00:00Z', '2024-05-15T00:00Z', 'May 14'],
    ['today', 'UTC', '2024-05-15T00:00Z', '2024-05-16T00:00Z', 'Today'],
    ['several days from today', 'UTC', '2024-05-15T00:00Z', '2024-05-18T00:00Z', 'Now until May 17'],
    ['the last of several days, today', 'UTC', '2024-05-13T00:00Z', '2024-05-16T00:00Z', 'Today'],
    [
      'a day that is today only at the location',
      'Pacific/Kiritimati',
      '2024-05-15T10:00Z',
      '2024-05-16T10:00Z',
      'May 16',
    ],
    ['several days until a minute before midnight', 'UTC', '2024-05-20T00:00Z', '2024-05-22T23:59Z', 'May 20 – May 22'],
    [
      'an evening until midnight',
      'UTC',
      '2024-05-20T20:00Z',
      '2024-05-21T00:00Z',
      'May 20, 8:00 PM – May 21, 12:00 AM',
    ],
    ['a morning from midnight on', 'UTC', '2024-05-20T00:00Z', '2024-05-20T08:00Z', 'May 20, 12:00 AM – 8:00 AM'],
  ])('formats the dates of a booking for %s', (_, timezoneId, startDate, endDate, text) => {
    const intl = createIntl({ locale: 'en' });
    expect(plain(getRelativeInterval({ startDate, endDate, timezoneId, intl, now }))).toBe(text);
  });

  test.each([
    ['de', '20. Mai – 22. Mai', 'Jetzt bis 17. Mai', 'Heute'],
    ['ko', '5월 20일 – 5월 22일', '지금부터 5월 17일까지', '오늘'],
    ['uk', '20 трав. – 22 трав.', 'Зараз, до 17 трав. включно', 'Сьогодні'],
  ])('formats whole days in the language "%s"', async (locale, ahead, running, today) => {
    const intl = await loadFormatter([locale]);
    const texts = [
      ['2024-05-20T00:00Z', '2024-05-23T00:00Z'],
      ['2024-05-14T00:00Z', '2024-05-18T00:00Z'],
      ['2024-05-15T00:00Z', '2024-05-16T00:00Z'],
    ].map(([startDate = '', endDate = '']) =>
      getRelativeInterval({ startDate, endDate, timezoneId: 'UTC', intl, now }),
    );
    expect(texts).toEqual([ahead, running, today]);
  });
});

test('adjacent intervals do not overlap', () => {
  expect(isIntervalInInterval(0, 10, 10, 20)).toBe(false);
  expect(isIntervalInInterval(0, 10, 9, 20)).toBe(true);
});

test.each([
  [44_000, 'second', 44],
  [45_000, 'minute', 1],
  [-2.5 * MINUTE, 'minute', -2],
  [21 * HOUR, 'hour', 21],
  [22 * HOUR, 'day', 1],
  [5 * DAY - HOUR, 'day', 5],
  [14 * DAY, 'week', 2],
  [20 * DAY, 'month', 1],
  [-200 * DAY, 'year', -1],
])('for a date %d ms away, selects the unit "%s"', (difference, unit, value) => {
  expect(selectUnit(now, now + difference)).toEqual({ unit, value });
});

test.each([
  ['2024-05-15T22:30Z', '2024-05-17T09:00Z', 'in 2 days'],
  ['2024-05-17T09:00Z', '2024-05-15T22:30Z', '2 days ago'],
  ['2024-05-15T00:30Z', '2024-05-15T23:00Z', 'today'],
])('counts calendar days: at %s, %s is "%s"', (from, date, text) => {
  expect(formatTimeRelativeOrDate(createIntl({ locale: 'en' }), date, from)).toBe(text);
});

test('formats near dates as relative time, and others as dates', () => {
  const intl = createIntl({ locale: 'en' });
  const texts = [-DAY, 4 * DAY, 5 * DAY, -365 * DAY].map((difference) =>
    formatTimeRelativeOrDate(intl, now + difference, now),
  );
  expect(texts).toEqual(['yesterday', 'in 4 days', 'May 20', 'May 16, 2023']);
  expect(formatTimeRelativeOrDate(intl, '2024-05-20T22:00Z', now, 'Asia/Kolkata')).toBe('May 21');
});

test.each([
  ['en', 5 * MINUTE, '5m ago'],
  ['de', 5 * MINUTE, 'vor 5 Min.'],
  ['ru', 5 * MINUTE, '5 мин. назад'],
  ['es', 7 * DAY, 'la semana pasada'],
])('in "%s", formats %d ms ago as "%s"', (locale, difference, age) => {
  expect(formatTimeAgo(createIntl({ locale }), now - difference, now)).toBe(age);
});
