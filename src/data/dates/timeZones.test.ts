import { getDateObject, getDateTimeObject } from './dates';
import { deviceTimeZones, setDeviceTimeZone } from './deviceTimeZoneForTests';
import {
  getDateEndInTimezone,
  getDateFromDateObject,
  getDateObjectFromInTimezone,
  getDateStartInTimezone,
  getDateTimeObjectInTimezone,
  isDatesEqual,
} from './timeZones';

const HOUR = 3_600_000;
const BERLIN = 'Europe/Berlin';

describe.each(deviceTimeZones)('with the device in %s', (deviceZone) => {
  setDeviceTimeZone(deviceZone);

  test.each([
    ['in winter', BERLIN, getDateTimeObject(2024, 0, 15, 9, 30), '2024-01-15T08:30:00.000Z'],
    ['in summer', BERLIN, getDateTimeObject(2024, 6, 15, 9, 30), '2024-07-15T07:30:00.000Z'],
    ['on the day when clocks go forward', BERLIN, getDateObject(2024, 2, 31), '2024-03-30T23:00:00.000Z'],
    [
      'that is skipped when clocks go forward',
      BERLIN,
      getDateTimeObject(2024, 2, 31, 2, 30),
      '2024-03-31T01:30:00.000Z',
    ],
    [
      'that occurs twice when clocks go back',
      BERLIN,
      getDateTimeObject(2024, 9, 27, 2, 30),
      '2024-10-27T00:30:00.000Z',
    ],
    ['right after clocks go back', BERLIN, getDateTimeObject(2024, 9, 27, 3), '2024-10-27T02:00:00.000Z'],
    ['at a midnight that is skipped', 'Africa/Cairo', getDateObject(2024, 3, 26), '2024-04-25T22:00:00.000Z'],
    ['in the easternmost time zone', 'Pacific/Kiritimati', getDateObject(2024, 0, 1), '2023-12-31T10:00:00.000Z'],
    ['in the westernmost time zone', 'Pacific/Pago_Pago', getDateObject(2024, 0, 1), '2024-01-01T11:00:00.000Z'],
    ['in a time zone with a half-hour offset', 'Asia/Kolkata', getDateObject(2024, 0, 1), '2023-12-31T18:30:00.000Z'],
    ['with hour 24', BERLIN, getDateTimeObject(2024, 0, 31, 24), '2024-01-31T23:00:00.000Z'],
  ])('converts a local time %s to a timestamp', (_, timezoneId, date, instant) => {
    expect(new Date(getDateFromDateObject({ date, timezoneId })).toISOString()).toBe(instant);
  });

  test('converts timestamps to local time and back, also on days when clocks change', () => {
    for (const timezoneId of [BERLIN, 'America/Santiago', 'Australia/Lord_Howe', undefined])
      for (const day of ['2024-03-31', '2024-04-07', '2024-09-08', '2024-10-06', '2024-10-27'])
        for (let hour = 0; hour < 24; hour++) {
          const date = getDateTimeObjectInTimezone({ date: Date.parse(day) + hour * HOUR, timezoneId });
          const instant = getDateFromDateObject({ date, timezoneId });
          expect(getDateTimeObjectInTimezone({ date: instant, timezoneId })).toEqual(date);
        }
  });

  test("uses the device's time zone by default", () => {
    const onDevice = new Date(2024, 6, 15, 9, 30);
    const date = getDateTimeObject(2024, 6, 15, 9, 30);
    expect(getDateTimeObjectInTimezone({ date: onDevice })).toEqual(date);
    expect(getDateFromDateObject({ date })).toBe(onDevice.getTime());
    expect(getDateTimeObjectInTimezone({ date: onDevice, timezoneId: deviceZone })).toEqual(date);
  });

  test.each([
    [getDateObject(2024, 2, 31), 23],
    [getDateObject(2024, 4, 5), 24],
    [getDateObject(2024, 9, 27), 25],
  ])('the day %j has %d hours', (dateObject, hours) => {
    const day = { dateObject, timezoneId: BERLIN };
    expect(getDateEndInTimezone(day) - getDateStartInTimezone(day)).toBe(hours * HOUR);
  });

  test('a day starts at midnight in the given time zone', () => {
    const midnight = '2024-01-31T23:00:00.000Z';
    expect(getDateTimeObjectInTimezone({ date: midnight, timezoneId: BERLIN })).toEqual(getDateTimeObject(2024, 1, 1));
    expect(getDateObjectFromInTimezone({ date: midnight, timezoneId: 'UTC' })).toEqual(getDateObject(2024, 0, 31));

    const evening = { dateLeft: '2024-01-31T22:00:00Z', dateRight: midnight };
    expect(isDatesEqual({ ...evening, timezoneId: 'UTC' })).toBe(true);
    expect(isDatesEqual({ ...evening, timezoneId: BERLIN })).toBe(false);
  });
});
