import { deviceTimeZones, setDeviceTimeZone } from '@/data/dates/deviceTimeZoneForTests';
import type { Organization } from '@/data/records/organization';
import type { Room } from '@/data/records/room';
import { getAxisXItem } from '../rules/axisXItem';
import { getTimestampOfLocalTime } from '../rules/localTime';
import { COLUMN_WIDTH, getBookingPosition, getCalendarHours, getInitialScrollOffset } from './geometry';

/** Open all day. In Berlin, clocks change on the last Sundays of March and October. */
const organization = { timezoneId: 'Europe/Berlin' } as Organization;
const viewed = { membership: { roleType: 'MEMBER_ROLE_TYPE' } as const, organization };
const hours = getCalendarHours(viewed);
const room = { id: 'r1', minimumTime: 60, bookingStepMinutes: 15 } as Room;

const createColumn = (date: string) => {
  const [year = 0, month = 0, day = 0] = date.split('-').map(Number);
  const dateObject = { year, month: month - 1, day };
  return getAxisXItem({ ...viewed, day: dateObject, id: date, room, today: dateObject });
};

const PIXELS_AN_HOUR = 120;

describe.each(deviceTimeZones)('with the device in %s', (deviceZone) => {
  setDeviceTimeZone(deviceZone);

  test.each([
    ['on a normal day', '2024-05-15', '07:00+02:00', '09:30+02:00', 7, 2.5],
    ['after the skipped hour', '2024-03-31', '09:00+02:00', '10:00+02:00', 9, 1],
    ['across the skipped hour', '2024-03-31', '01:00+01:00', '04:00+02:00', 1, 3],
    ['after the repeated hour', '2024-10-27', '09:00+01:00', '10:00+01:00', 9, 1],
    ['within the repeated hour', '2024-10-27', '02:30+02:00', '02:30+01:00', 2.5, 1],
    ['until midnight', '2024-10-27', '23:00+01:00', '24:00+01:00', 23, 1],
  ])('positions a booking by its local start and end time: %s', (_, date, from, until, hour, length) => {
    const place = getBookingPosition(createColumn(date), hours, {
      startMsec: Date.parse(`${date}T${from}`),
      endMsec: Date.parse(`${date}T${until}`),
    });
    expect(place).toEqual({ top: hour * PIXELS_AN_HOUR, height: length * PIXELS_AN_HOUR });
  });

  test('cuts off a booking that starts before opening time', () => {
    const column = createColumn('2024-05-15');
    const place = getBookingPosition(column, hours, {
      startMsec: column.scheduleFromMsec - 3_600_000,
      endMsec: column.scheduleFromMsec + 3_600_000,
    });
    expect(place).toEqual({ top: 0, height: PIXELS_AN_HOUR });
  });

  test('returns the timestamp of a calendar slot, or undefined if clocks skip its local time', () => {
    const getSlot = (date: string, minutes: number) => getTimestampOfLocalTime(createColumn(date), minutes);
    expect(getSlot('2024-03-31', 150)).toBeUndefined();
    expect(getSlot('2024-03-31', 180)).toBe(Date.parse('2024-03-31T03:00+02:00'));
    expect(getSlot('2024-10-27', 180)).toBe(Date.parse('2024-10-27T03:00+01:00'));
  });

  test.each([
    ['before opening time', '2024-05-15T07:00+02:00', 1, 0],
    ['in the first hour', '2024-05-15T09:00+02:00', 1, 0],
    ['in the afternoon', '2024-05-15T14:00+02:00', 1, 15 + 5 * PIXELS_AN_HOUR],
    ['after closing time', '2024-05-15T20:01+02:00', 1, 0],
    ['on another day', '2024-05-17T14:00+02:00', 0, 15 + 5 * PIXELS_AN_HOUR],
  ])('returns the initial scroll position of a calendar %s', (_, now, column, y) => {
    const columns = [createColumn('2024-05-14'), createColumn('2024-05-15')];
    const openHours = { fromMinutes: 8 * 60, untilMinutes: 20 * 60 };
    expect(getInitialScrollOffset(columns, openHours, Date.parse(now))).toEqual({ x: column * COLUMN_WIDTH, y });
  });
});
