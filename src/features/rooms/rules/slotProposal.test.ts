import type { Organization } from '@/data/records/organization';
import type { Room } from '@/data/records/room';
import type { RoomBooking } from '@/data/records/roomBooking';
import { type AxisXItem, getAxisXItem } from './axisXItem';
import {
  getBookingInitialDurationMsec,
  getBookingStartDateMsec,
  getDefaultBookingTimes,
  isCalendarSlotDisabled,
} from './slotProposal';

const MINUTE = 60_000;
const at = (time: string) => Date.parse(`2024-05-15T${time}:00Z`);

test.each([
  ['the default duration', 90, 60],
  ['the available time if it is shorter', 45, 45],
  ['the minimum duration if less time is available', 20, 30],
])('proposes a booking with %s when a slot is tapped', (_, gap, duration) => {
  const proposed = getBookingInitialDurationMsec({
    bookingInitialDurationMsec: 60 * MINUTE,
    bookingMinimumMsec: 30 * MINUTE,
    intervalFromMsec: at('08:00'),
    intervalToMsec: at('08:00') + gap * MINUTE,
  });
  expect(proposed).toBe(duration * MINUTE);
});

test.each([
  ['at the tapped time', '10:07', '10:30', '12:00', '10:30'],
  ['in the past if the end is in the future', '10:07', '09:15', '12:00', '09:15'],
  ['in the past so that the end is at the next step', '10:07', '08:00', '12:00', '09:15'],
  ['one step later if the current time is on a step', '10:15', '08:00', '12:00', '09:30'],
  ['early enough for the next booking', '10:07', '11:30', '12:00', '11:00'],
  ['early enough for the next booking, even if it is over', '10:07', '08:00', '09:00', '08:00'],
])('proposes a booking that starts %s', (_, now, tapped, freeUntil, start) => {
  const proposed = getBookingStartDateMsec({
    bookingInitialDurationMsec: 60 * MINUTE,
    bookingStepMinutes: 15,
    dateSelectedMsec: at(tapped),
    intervalToMsec: at(freeUntil),
    now: at(now),
  });
  expect(proposed).toBe(at(start));
});

describe('slots of a calendar', () => {
  const organization = {
    timezoneId: 'Europe/Berlin',
    roomBookingWednesdayEnabled: true,
    roomBookingSundayEnabled: true,
    roomBookingPeriod: 'BOOKING_PERIOD_ONE_YEAR',
    roomBookingFromTime: '8:0:00',
    roomBookingUntilTime: '12:0:00',
  } as Organization;
  const room = {
    id: 'r1',
    bookingStepMinutes: 15,
    minimumTime: 60,
    preparationMinutes: 'PROPERTY_PREPARATION_MINUTES_FIFTEEN_MINUTES',
  } as Room;
  const today = { year: 2024, month: 4, day: 14 };
  const inBerlin = (time: string) => Date.parse(`2024-05-15T${time}:00+02:00`);
  const toBookings = (times: [string, string][]) =>
    times.map(([from, until]) => ({
      dateStart: new Date(inBerlin(from)).toISOString(),
      dateEnd: new Date(inBerlin(until)).toISOString(),
    })) as RoomBooking[];

  const tooShort = 'EXCEPTION_BOOKING_PROPERTY_MIN_TIME_INVALID';
  const member = { roleType: 'MEMBER_ROLE_TYPE' } as const;
  const admin = { roleType: 'ADMIN_ROLE_TYPE' } as const;

  test.each([
    ['proposes the minimum duration from the tapped time', member, [], '09:30', '09:30 – 10:30'],
    ['leaves preparation time before the next booking', member, [['10:00', '11:00']], '09:30', '08:45 – 09:45'],
    ['returns an error if the available time is too short', member, [['10:00', '11:00']], '11:15', tooShort],
    [
      'proposes the available time to admins, even if it is short',
      admin,
      [['10:00', '11:00']],
      '11:15',
      '11:15 – 12:00',
    ],
    [
      'considers the longest of several overlapping bookings',
      admin,
      [
        ['08:00', '11:00'],
        ['09:00', '10:00'],
      ],
      '11:15',
      '11:15 – 12:00',
    ],
    [
      'returns an error for a time in the past',
      member,
      [['09:00', '10:00']],
      '08:00',
      'EXCEPTION_BOOKING_PAST_DATE',
      '09:01',
    ],
  ] as [string, typeof member | typeof admin, [string, string][], string, string, string?][])(
    '%s',
    (_, membership, times, tapped, expected, now = '07:00') => {
      const day = { year: 2024, month: 4, day: 15 };
      const axisXItem = getAxisXItem({ day, id: 'r1', membership, organization, room, today });
      const proposal = getDefaultBookingTimes({
        axisXItem,
        schedule: toBookings(times),
        dateSelectedMsec: inBerlin(tapped),
        now: inBerlin(now),
      });
      const format = (date: number) => new Date(date + 2 * 3_600_000).toISOString().slice(11, 16);
      expect(
        'type' in proposal
          ? proposal.type
          : `${format(proposal.bookingInitialTimeFromMsec)} – ${format(proposal.bookingInitialTimeToMsec)}`,
      ).toBe(expected);
    },
  );

  test('proposes to book a whole-day room for all hours of a day with 23 hours', () => {
    const allDay = { ...organization, roomBookingFromTime: '0:0:00', roomBookingUntilTime: '24:0:00' };
    const axisXItem = getAxisXItem({
      day: { year: 2024, month: 2, day: 31 },
      id: 'r1',
      membership: member,
      organization: allDay,
      room: { ...room, minimumTime: 1440 },
      today: { year: 2024, month: 2, day: 30 },
    });
    expect(
      getDefaultBookingTimes({
        axisXItem,
        schedule: [],
        dateSelectedMsec: Date.parse('2024-03-31T10:00:00Z'),
        now: Date.parse('2024-03-30T12:00:00Z'),
      }),
    ).toEqual({
      bookingInitialTimeFromMsec: Date.parse('2024-03-30T23:00:00Z'),
      bookingInitialTimeToMsec: Date.parse('2024-03-31T22:00:00Z'),
    });
  });

  test('disables slots for other users only while the room is assigned to a company', () => {
    const subscription = { startDate: '2024-05-14T22:00:00Z', endDate: '2024-05-15T22:00:00Z' };
    const held = { ...room, companies: [{ id: 'acme', title: 'Acme', subscription }] };
    const isDisabled = (day: number) =>
      getAxisXItem({ day: { ...today, day }, id: 'r1', membership: admin, organization, room: held, today })
        .isDayDisabled;
    expect([8, 15, 22].map(isDisabled)).toEqual([false, true, false]);
  });

  test('disables slots on closed days and, for members, after the booking period', () => {
    const place = { ...organization, closedDays: ['05-26'], roomBookingPeriod: 'BOOKING_PERIOD_ONE_WEEK' };
    const listOpenDays = (membership: typeof member | typeof admin) =>
      [15, 16, 19, 22, 26].filter((number) => {
        const day = { ...today, day: number };
        return !getAxisXItem({ day, id: 'r1', membership, organization: place, room, today }).isDayDisabled;
      });
    expect(listOpenDays(member)).toEqual([15, 19]);
    expect(listOpenDays(admin)).toEqual([15, 19, 22]);
  });

  test('disables slots during a booking and its preparation time', () => {
    const axisXItem = { room, isDayDisabled: false } as AxisXItem;
    const schedule = toBookings([['10:00', '11:00']]);
    const isDisabled = (time: string) =>
      isCalendarSlotDisabled({ axisXItem, schedule, dateSelectedMsec: inBerlin(time) });
    expect(['09:30', '09:45', '10:30', '11:00', '11:15'].map(isDisabled)).toEqual([false, true, true, true, false]);
  });
});
