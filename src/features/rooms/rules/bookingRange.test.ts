import { ADMIN_ROLE_TYPE, MEMBER_ROLE_TYPE } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import { getBookingLimits, getRangeOnDay, getRangeWithEnd, getRangeWithStart } from './bookingRange';

const organization = {
  timezoneId: 'Europe/Berlin',
  roomBookingFromTime: '8:0:00',
  roomBookingUntilTime: '18:0:00',
} as Organization;
const HOUR = 3_600_000;
const room = { bookingStepMinutes: 30, minimumTime: 45, maximumTime: 120 };

/** Returns the timestamp of a local time in Berlin on June 10, 2026. */
const at = (hour: number, minute = 0) => Date.UTC(2026, 5, 10, hour - 2, minute);
const limitsOf = (roleType: typeof ADMIN_ROLE_TYPE | typeof MEMBER_ROLE_TYPE, rest = {}) =>
  getBookingLimits({ membership: { roleType }, organization, room: { ...room, ...rest } }, at(10));

const member = limitsOf(MEMBER_ROLE_TYPE);
const admin = limitsOf(ADMIN_ROLE_TYPE);
const range = { from: at(10), to: at(11) };

test.each([
  [
    'keeps the end when the new start is within the limits',
    getRangeWithStart(range, at(10, 15), member),
    [at(10, 15), at(11)],
  ],
  [
    'moves the end when the new start makes the booking too long',
    getRangeWithStart(range, at(8, 30), member),
    [at(8, 30), at(10, 30)],
  ],
  ['moves the end when the new start is after it', getRangeWithStart(range, at(12), member), [at(12), at(12, 45)]],
  ['allows admins to book a single step', getRangeWithStart(range, at(10, 45), admin), [at(10, 45), at(11, 15)]],
  ['allows admins to exceed the maximum duration', getRangeWithStart(range, at(8), admin), [at(8), at(11)]],
  ['keeps a new end that is between two steps', getRangeWithEnd(range, at(10, 45), member), [at(10), at(10, 45)]],
  [
    'moves the start when the new end makes the booking too long',
    getRangeWithEnd(range, at(13), member),
    [at(11), at(13)],
  ],
  [
    'moves the start when the new end is too early, but not before opening time',
    getRangeWithEnd({ from: at(8), to: at(9) }, at(8, 30), member),
    [at(8), at(8, 30)],
  ],
  [
    'corrects a new end that is too early when the start is locked',
    getRangeWithEnd(range, at(10, 30), member, true),
    [at(10), at(10, 45)],
  ],
  [
    'keeps the local time when moving a booking to another day, even if clocks change in between',
    getRangeOnDay(
      range,
      { year: 2026, month: 10, day: 2 },
      { length: HOUR, membership: undefined, organization, room },
    ),
    [Date.UTC(2026, 10, 2, 9), Date.UTC(2026, 10, 2, 10)],
  ],
])('adjusts the time of a booking: %s', (_, { from, to }, [expectedFrom, expectedTo]) => {
  expect([new Date(from), new Date(to)]).toEqual([new Date(expectedFrom ?? 0), new Date(expectedTo ?? 0)]);
});

test('books a whole-day room from opening to closing time, including on the day with 25 hours', () => {
  const limits = limitsOf(MEMBER_ROLE_TYPE, { minimumTime: 1440 });
  expect(limits).toMatchObject({ isWholeDay: true, minimum: 10 * HOUR, opening: at(8), closing: at(18) });
  expect(limitsOf(ADMIN_ROLE_TYPE, { minimumTime: 1440 })).toMatchObject({ isWholeDay: false, minimum: HOUR / 2 });

  const moved = getRangeOnDay(
    { from: at(0), to: at(24) },
    { year: 2026, month: 9, day: 25 },
    {
      length: 24 * HOUR,
      membership: { roleType: MEMBER_ROLE_TYPE },
      organization: { ...organization, roomBookingFromTime: '0:0:00', roomBookingUntilTime: '24:0:00' },
      room: { ...room, minimumTime: 1440 },
    },
  );
  expect(moved).toEqual({ from: Date.UTC(2026, 9, 24, 22), to: Date.UTC(2026, 9, 25, 23) });
});
