import { deviceTimeZones, setDeviceTimeZone } from '@/data/dates/deviceTimeZoneForTests';
import type { Organization } from '@/data/records/organization';
import { isRoomBookingDateLimitExceed } from './bookingDays';
import { getGMT } from './calendarLabels';

const organization: Organization = {
  id: 'o1',
  title: 'Harbour',
  timezoneId: 'Pacific/Auckland',
  currencyCode: 'NZD',
  roomBookingPeriod: 'BOOKING_PERIOD_ONE_WEEK',
};

describe.each(deviceTimeZones)('with the device in %s', (deviceZone) => {
  setDeviceTimeZone(deviceZone);

  test("allows members to book today and the next six days in the location's time zone", () => {
    // In Auckland, May 15 has just started.
    const nowTimestamp = Date.parse('2024-05-14T12:30:00Z');
    const isTooFar = (date: string) =>
      isRoomBookingDateLimitExceed(organization, { dateMsec: Date.parse(date), nowTimestamp });
    expect(isTooFar('2024-05-21T11:59:00Z')).toBe(false);
    expect(isTooFar('2024-05-21T12:00:00Z')).toBe(true);
  });
});

test.each([
  ['Europe/Berlin', '2024-03-25', '2024-03-30', 'GMT +01:00'],
  ['Europe/Berlin', '2024-03-25', '2024-04-01', 'GMT +01:00 +02:00'],
  ['America/St_Johns', '2024-01-01', '2024-01-07', 'GMT -03:30'],
])('formats the UTC offset in %s from %s to %s as "%s"', (timezoneId, from, until, label) => {
  const axisXItems = [{ scheduleFromMsec: Date.parse(from), scheduleUntilMsec: Date.parse(until) }];
  expect(getGMT({ axisXItems, timezoneId })).toBe(label);
  expect(getGMT({ axisXItems: [], timezoneId })).toBeUndefined();
});
