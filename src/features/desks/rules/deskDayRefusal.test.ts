import { deviceTimeZones, setDeviceTimeZone } from '@/data/dates/deviceTimeZoneForTests';
import { WEEKDAYS } from '@/features/bookings/rules/schedule';
import { getDeskDayRefusal } from './deskDayRefusal';

describe.each(deviceTimeZones)('with the device in %s', (deviceZone) => {
  setDeviceTimeZone(deviceZone);

  test('desks are booked for today and the next six days of the location', () => {
    const organization = {
      id: 'o1',
      title: 'Harbour',
      timezoneId: 'Pacific/Auckland',
      currencyCode: 'NZD',
      deskBookingPeriod: 'BOOKING_PERIOD_ONE_WEEK',
      ...Object.fromEntries(WEEKDAYS.map((weekday) => [`roomBooking${weekday}Enabled`, true])),
    } as const;
    // In Auckland the 15th has just begun.
    const now = Date.parse('2024-05-14T12:30:00Z');
    const refuse = (day: number) =>
      getDeskDayRefusal({ membership: undefined, organization }, { year: 2024, month: 4, day }, now);
    expect([14, 15, 21, 22].map(refuse)).toEqual(['past', undefined, undefined, 'tooFar']);
  });
});
