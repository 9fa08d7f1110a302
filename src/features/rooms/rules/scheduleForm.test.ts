import { HOUR, MINUTE } from '@/data/dates/durations';
import type { Organization } from '@/data/records/organization';
import { getDaysOfYear, getScheduleFields, getScheduleValues } from './scheduleForm';

const members = { roomBookingFromTime: '08:15:00', roomBookingUntilTime: '18:30', roomBookingMondayEnabled: true };

test.each([
  ['the stored hours', '', members, { from: 8 * HOUR + 15 * MINUTE, until: 18.5 * HOUR }, ['8:15:00', '18:30:00']],
  [
    'the hours and days of members if there is no schedule for nonmembers',
    'Public',
    { ...members, closedDays: ['12-25'], roomBookingPublicMondayEnabled: false, closedDaysPublic: [] },
    { openDays: [false, true, false, false, false, false, false], closedDays: ['12-25'] },
    ['8:15:00', '18:30:00'],
  ],
  [
    'midnight as the end of the day',
    '',
    { roomBookingUntilTime: '0:0:00' },
    { until: 24 * HOUR },
    ['0:0:00', '24:0:00'],
  ],
  ['the whole day if no hours are stored', '', {}, { from: 0, until: 24 * HOUR }, ['0:0:00', '24:0:00']],
] as const)('initializes the schedule with %s, and saves the same values', (_, schedule, organization, held, sent) => {
  const values = getScheduleValues(organization as Organization, schedule);
  expect(values).toMatchObject(held);
  const fields = getScheduleFields(schedule, values);
  expect([fields[`roomBooking${schedule}FromTime`], fields[`roomBooking${schedule}UntilTime`]]).toEqual(sent);
  expect(fields[`closedDays${schedule}`]).toEqual(values.closedDays);
});

test('saves each weekday in its own field', () => {
  const values = {
    ...getScheduleValues({} as Organization, 'Public'),
    openDays: [false, true, true, true, true, true, false],
  };
  expect(getScheduleFields('Public', values)).toMatchObject({
    roomBookingPublicSundayEnabled: false,
    roomBookingPublicMondayEnabled: true,
    roomBookingPublicFridayEnabled: true,
    roomBookingPublicSaturdayEnabled: false,
  });
});

test('offers all days of a leap year as closed days', () => {
  const days = getDaysOfYear();
  expect([days.length, days[0], days[59], days.at(-1)]).toEqual([366, '01-01', '02-29', '12-31']);
});
