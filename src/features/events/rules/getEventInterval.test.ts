import { createIntl } from 'react-intl';
import { getEventInterval } from './getEventInterval';

test.each([
  ['2026-12-31T20:00', '2027-01-01T02:00', 'Dec 31, 20:00 – Jan 1, 2027, 02:00'],
  ['2026-12-24T20:00', '2026-12-24T20:00', 'Dec 24, 20:00'],
])('an event from %s to %s', (startDate, endDate, text) => {
  const now = new Date('2026-12-20T12:00').getTime();
  expect(getEventInterval({ startDate, endDate, intl: createIntl({ locale: 'en' }), now })).toBe(text);
});
