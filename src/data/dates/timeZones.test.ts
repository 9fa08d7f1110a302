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
    ['hours before clocks go forward', BERLIN, getDateObject(2024, 2, 31), '2024-03-30T23:00:00.000Z'],
    ['skipped', BERLIN, getDateTimeObject(2024, 2, 31, 2, 30), '2024-03-31T01:30:00.000Z'],
    ['shown twice', BERLIN, getDateTimeObject(2024, 9, 27, 2, 30), '2024-10-27T00:30:00.000Z'],
    ['right after that', BERLIN, getDateTimeObject(2024, 9, 27, 3), '2024-10-27T02:00:00.000Z'],
    ['at a skipped midnight', 'Africa/Cairo', getDateObject(2024, 3, 26), '2024-04-25T22:00:00.000Z'],
    ['at the eastern end', 'Pacific/Kiritimati', getDateObject(2024, 0, 1), '2023-12-31T10:00:00.000Z'],
    ['at the western end', 'Pacific/Pago_Pago', getDateObject(2024, 0, 1), '2024-01-01T11:00:00.000Z'],
    ['half an hour off', 'Asia/Kolkata', getDateObject(2024, 0, 1), '2023-12-31T18:30:00.000Z'],
    ['at hour 24', BERLIN, getDateTimeObject(2024, 0, 31, 24), '2024-01-31T23:00:00.000Z'],
  ])('a wall clock time %s names its instant', (_, timezoneId, date, instant) => {
    expect(new Date(getDateFromDateObject({ date, timezoneId })).toISOString()).toBe(instant);
  });

  test('a time that a clock showed is found again, also on the days on which clocks change', () => {
    for (const timezoneId of [BERLIN, 'America/Santiago', 'Australia/Lord_Howe', undefined])
      for (const day of ['2024-03-31', '2024-04-07', '2024-09-08', '2024-10-06', '2024-10-27'])
        for (let hour = 0; hour < 24; hour++) {
          const date = getDateTimeObjectInTimezone({ date: Date.parse(day) + hour * HOUR, timezoneId });
          const instant = getDateFromDateObject({ date, timezoneId });
          expect(getDateTimeObjectInTimezone({ date: instant, timezoneId })).toEqual(date);
        }
  });

  test('without a zone, the device tells the time', () => {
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

  test('a day begins at midnight in the zone, as hour 0', () => {
    const midnight = '2024-01-31T23:00:00.000Z';
    expect(getDateTimeObjectInTimezone({ date: midnight, timezoneId: BERLIN })).toEqual(getDateTimeObject(2024, 1, 1));
    expect(getDateObjectFromInTimezone({ date: midnight, timezoneId: 'UTC' })).toEqual(getDateObject(2024, 0, 31));

    const evening = { dateLeft: '2024-01-31T22:00:00Z', dateRight: midnight };
    expect(isDatesEqual({ ...evening, timezoneId: 'UTC' })).toBe(true);
    expect(isDatesEqual({ ...evening, timezoneId: BERLIN })).toBe(false);
  });
});
