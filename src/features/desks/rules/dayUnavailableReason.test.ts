import { deviceTimeZones, setDeviceTimeZone } from '@/data/dates/deviceTimeZoneForTests';
import { WEEKDAYS } from '@/features/bookings/rules/schedule';
import { getDayUnavailableReason } from './dayUnavailableReason';

describe.each(deviceTimeZones)('with the device in %s', (deviceZone) => {
  setDeviceTimeZone(deviceZone);

  test("allows booking desks today and on the next six days in the location's time zone", () => {
    const organization = {
      id: 'o1',
      title: 'Harbour',
      timezoneId: 'Pacific/Auckland',
      currencyCode: 'NZD',
      deskBookingPeriod: 'BOOKING_PERIOD_ONE_WEEK',
      ...Object.fromEntries(WEEKDAYS.map((weekday) => [`roomBooking${weekday}Enabled`, true])),
    } as const;
    // In Auckland, May 15 has just started.
    const now = Date.parse('2024-05-14T12:30:00Z');
    const refuse = (day: number) =>
      getDayUnavailableReason({ membership: undefined, organization }, { year: 2024, month: 4, day }, now);
    expect([14, 15, 21, 22].map(refuse)).toEqual(['past', undefined, undefined, 'tooFar']);
  });
});
