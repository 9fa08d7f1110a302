import { createIntl } from 'react-intl';
import { HOUR, MINUTE } from '@/data/dates/durations';
import type { Organization } from '@/data/records/organization';
import type { Room } from '@/data/records/room';
import { getCurrentAndNextBooking, getDisplayedAvailability, getRoomAvailability } from './roomAvailability';

const intl = createIntl({ locale: 'en', onError: () => undefined });
const NOON = Date.parse('2026-03-04T12:00:00Z');
const at = (minutes: number) => new Date(NOON + minutes * MINUTE).toISOString();

test.each<[string, number | undefined, number | undefined, string, object?]>([
  ['free until closing time', undefined, undefined, 'FREE: Available for 6 hours'],
  ['booked in less than a minute', 0.3, 60, 'FREE: Available for 1 minute'],
  ['booked for another hour', -30, 60, 'BUSY: Unavailable for 1 hour'],
  ['booked for less than another hour', -30, 59.9, 'SOON: Available in 1 hour'],
  ['booked until closing time', -30, 360, 'BUSY: Unavailable'],
  [
    'booked for the last minutes before closing time',
    -30,
    30,
    'BUSY: Unavailable',
    { roomAvailableUntilTimestamp: NOON + 30 * MINUTE },
  ],
  [
    'not open yet',
    undefined,
    undefined,
    'UNAVAILABLE: Available in 2 hours',
    { roomAvailableFromTimestamp: NOON + 2 * HOUR },
  ],
  [
    'booked from opening time on',
    120,
    180,
    'UNAVAILABLE: Available in 3 hours',
    { roomAvailableFromTimestamp: NOON + 2 * HOUR },
  ],
  [
    'booked from opening to closing time',
    0,
    360,
    'UNAVAILABLE: Unavailable',
    { roomAvailableFromTimestamp: NOON + 2 * HOUR },
  ],
  ['free since a booking has ended', -30, 0, 'FREE: Available for 6 hours'],
])('describes the availability of a room that is %s', (_, start, end, expected, day = {}) => {
  const { status, label } = getRoomAvailability(
    {
      availability: start === undefined ? undefined : { startDate: at(start), endDate: at(end!) },
      bookingDayIsDisabled: false,
      nowTimestamp: NOON,
      roomAvailableFromTimestamp: NOON - 4 * HOUR,
      roomAvailableUntilTimestamp: NOON + 6 * HOUR,
      ...day,
    },
    intl,
  );
  expect(`${status.replace('AVAILABILITY_STATUS_', '')}: ${label}`).toBe(expected);
});

test('calculates the availability from the loaded bookings once the status from the server is outdated', () => {
  const organization = {
    timezoneId: 'UTC',
    roomBookingFromTime: '8:00:00',
    roomBookingUntilTime: '18:00:00',
    roomBookingWednesdayEnabled: true,
    roomBookingThursdayEnabled: true,
  } as Organization;
  const room = { availability: { startDate: at(-60), endDate: at(0) } } as Room;
  const roomBookings = [
    { id: '1', dateStart: at(-60), dateEnd: at(0) },
    { id: '2', dateStart: at(10), dateEnd: at(40) },
    { id: '3', dateStart: at(40), dateEnd: at(100) },
  ];
  const getLabel = (minutes: number) =>
    getDisplayedAvailability(
      { bookingsDate: NOON, requestDate: NOON, organization, room, roomBookings },
      NOON + minutes * MINUTE,
      intl,
    ).label;
  expect([0, 10, 60, 100, 24 * 60].map(getLabel)).toEqual([
    'Available for 10 minutes',
    'Unavailable for 1 hour 30 minutes',
    'Available in 40 minutes',
    'Available for 4 hours 20 minutes',
    "Couldn't check availability.",
  ]);
});

test.each([
  [0, 'Loading'],
  [1, "Couldn't check availability."],
])('after %i minutes without a response, shows "%s" instead of the availability', (minutes, label) => {
  const organization = {
    timezoneId: 'UTC',
    roomBookingUntilTime: '18:00:00',
    roomBookingWednesdayEnabled: true,
  } as Organization;
  const state = { bookingsDate: 0, requestDate: NOON, organization, room: {} as Room, roomBookings: [] };
  expect(getDisplayedAvailability(state, NOON + minutes * MINUTE, intl).label).toBe(label);
});

test('shows the booking that started first as the current one if bookings overlap', () => {
  const bookings = [
    { dateStart: at(-90), dateEnd: at(30) },
    { dateStart: at(-60), dateEnd: at(-30) },
    { dateStart: at(-10), dateEnd: at(20) },
    { dateStart: at(60), dateEnd: at(90) },
  ];
  expect(getCurrentAndNextBooking(bookings, NOON)).toEqual({ current: bookings[0], next: bookings[2] });
  expect(getCurrentAndNextBooking(bookings, NOON + 30 * MINUTE)).toEqual({ next: bookings[3] });
});
