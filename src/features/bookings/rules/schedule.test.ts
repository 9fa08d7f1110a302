import { createIntl } from 'react-intl';
import { getDateObject } from '@/data/dates/dates';
import { MEMBER_NETWORK_ROLE_TYPE } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import { formatScheduleInterval } from './formatScheduleInterval';
import {
  getScheduleDateFrom,
  getScheduleDateTo,
  getScheduleFromTime,
  getScheduleToTime,
  isScheduleDateDisabled,
  isSchedulePublicDateDisabled,
} from './schedule';

jest.mock('@/platform/clock', () => ({ uses24HourClock: () => true }));

const organization: Organization = {
  id: 'o1',
  title: 'Harbour',
  timezoneId: 'Europe/Berlin',
  currencyCode: 'EUR',
  roomBookingFromTime: '8:30:00',
  roomBookingUntilTime: '24:0:00',
  roomBookingTuesdayEnabled: true,
  roomBookingWednesdayEnabled: true,
  closedDays: ['12-25'],
  roomBookingPublicScheduleEnabled: true,
  roomBookingPublicFromTime: '10:0:00',
  roomBookingPublicUntilTime: '16:0:00',
  roomBookingPublicWednesdayEnabled: true,
  closedDaysPublic: ['05-01'],
};
const memberElsewhere = { roleType: MEMBER_NETWORK_ROLE_TYPE } as const;
const [tuesday, wednesday, thursday] = [18, 19, 20].map((day) => getDateObject(2024, 5, day));

test('uses the public opening hours for users without a membership, if the location has them', () => {
  const getHours = (viewed: Parameters<typeof getScheduleFromTime>[0]) => [
    getScheduleFromTime(viewed),
    getScheduleToTime(viewed),
  ];
  const membersHours = [
    [8, 30],
    [24, 0],
  ];
  expect(getHours({ membership: undefined, organization })).toEqual([
    [10, 0],
    [16, 0],
  ]);
  expect(getHours({ membership: memberElsewhere, organization })).toEqual(membersHours);

  const withoutPublicSchedule = { ...organization, roomBookingPublicScheduleEnabled: false };
  expect(getHours({ membership: undefined, organization: withoutPublicSchedule })).toEqual(membersHours);

  const withoutPublicHours = { ...organization, roomBookingPublicFromTime: undefined, roomBookingPublicUntilTime: '' };
  expect(getHours({ membership: undefined, organization: withoutPublicHours })).toEqual(membersHours);

  const withoutHours = { ...organization, roomBookingFromTime: undefined, roomBookingUntilTime: undefined };
  expect(getHours({ membership: memberElsewhere, organization: withoutHours })).toEqual([
    [0, 0],
    [24, 0],
  ]);
});

test("opening hours use the location's time zone, also when the clocks change", () => {
  const viewed = { membership: memberElsewhere, organization };
  const dayOfClockChange = getDateObject(2024, 2, 31);
  expect(new Date(getScheduleDateFrom(viewed, dayOfClockChange)).toISOString()).toBe('2024-03-31T06:30:00.000Z');
  expect(new Date(getScheduleDateTo(viewed, dayOfClockChange)).toISOString()).toBe('2024-03-31T22:00:00.000Z');
});

test.each([
  ['only to members', 'a weekday without public opening hours', false, true, tuesday],
  ['to members and the public', 'a weekday with public opening hours', false, false, wednesday],
  ['to nobody', 'a weekday without opening hours', true, true, thursday],
  ['only to the public', "a closed day of the members' schedule", true, false, getDateObject(2024, 11, 25)],
  ['only to members', 'a closed day of the public schedule', false, true, getDateObject(2024, 4, 1)],
])('the location is open %s on %s', (_, __, isClosedToMembers, isClosedToOthers, day = getDateObject(0)) => {
  expect(isScheduleDateDisabled(organization, day)).toBe(isClosedToMembers);
  expect(isSchedulePublicDateDisabled(organization, memberElsewhere, day)).toBe(isClosedToMembers);
  expect(isSchedulePublicDateDisabled(organization, undefined, day)).toBe(isClosedToOthers);
});

test('formats opening hours with the 24-hour clock of the device', () => {
  const intl = createIntl({ locale: 'en' });
  expect(formatScheduleInterval({ intl, fromTime: [9, 0], toTime: [18, 0] })).toBe('09:00 – 18:00');
  expect(formatScheduleInterval({ intl, fromTime: [0, 0], toTime: [24, 0] })).toBe('All day');
});
