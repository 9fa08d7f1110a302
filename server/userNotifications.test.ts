import type { Data } from './data/data';
import { formatEventTime } from './userNotifications';

test.each([
  [
    '2026-06-18T16:00Z',
    '2026-06-19T22:00Z',
    /^from Thursday, June 18, 2026 at 6:00\sPM to Saturday, June 20, 2026 at 12:00\sAM$/,
  ],
  ['2026-06-18T22:00Z', '2026-06-19T22:00Z', /^on Friday, June 19, 2026$/],
  ['2026-03-27T23:00Z', '2026-03-29T22:00Z', /^from Saturday, March 28, 2026 to Sunday, March 29, 2026$/],
])('formats an event in Berlin from %s to %s in local time', (startDate, endDate, text) => {
  const data = { organizations: [{ id: 'pier', timezoneId: 'Europe/Berlin' }] } as Data;
  expect(formatEventTime(data, { organizationRef: 'pier', startDate, endDate })).toMatch(text);
});
