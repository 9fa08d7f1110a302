import { createIntl } from 'react-intl';
import { getEventInterval } from './getEventInterval';
import { getEventShortInterval } from './getEventShortInterval';

test.each([
  ['2026-12-31T20:00', '2027-01-01T02:00', 'Dec 31, 20:00 – Jan 1, 2027, 02:00'],
  ['2026-12-24T20:00', '2026-12-24T20:00', 'Dec 24, 20:00'],
  ['2026-12-24T00:00', '2026-12-27T00:00', 'Dec 24 – Dec 26'],
])('formats the time of an event from %s to %s', (startDate, endDate, text) => {
  const now = new Date('2026-12-20T12:00').getTime();
  expect(getEventInterval({ startDate, endDate, intl: createIntl({ locale: 'en' }), now })).toBe(text);
});

test.each([
  ['2026-12-18T18:00:00Z', '2026-12-18T20:00:00Z', '2 days ago'],
  ['2026-12-18T23:00:00Z', '2026-12-19T23:00:00Z', 'yesterday'],
  ['2026-12-14T23:00:00Z', '2026-12-17T23:00:00Z', '3 days ago'],
])('formats how long ago an event in Berlin took place from %s to %s', (startDate, endDate, text) => {
  const place = { intl: createIntl({ locale: 'en' }), timezoneId: 'Europe/Berlin' };
  const now = Date.parse('2026-12-20T09:00:00Z');
  expect(getEventShortInterval({ startDate, endDate, ...place, now })).toBe(text);
});
