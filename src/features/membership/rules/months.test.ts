import { createIntl } from 'react-intl';
import { getMonthNames } from './months';

test.each([
  ['2026-03-31T12:00:00Z', 'UTC', ['March', 'February']],
  ['2026-01-01T12:00:00Z', 'UTC', ['January', 'December']],
  ['2026-03-31T23:00:00Z', 'Asia/Tokyo', ['April', 'March']],
  ['2026-04-01T02:00:00Z', 'America/New_York', ['March', 'February']],
])('at %s in the time zone %s, the current and the previous month are %j', (date, timezoneId, names) => {
  expect(getMonthNames(createIntl({ locale: 'en' }), timezoneId, Date.parse(date))).toEqual(names);
});
