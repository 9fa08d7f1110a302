import { createIntl } from 'react-intl';
import type { Desk } from '@/data/records/desk';
import type { DeskBooking } from '@/data/records/deskBooking';
import {
  type DeskWithAvailableSeats,
  getDeskAvailabilityText,
  getDeskSeatsAvailable,
  getSeatsFromQuerystring,
  getSortedDesksByAvailability,
} from './deskSeats';

const intl = createIntl({ locale: 'en' });

test.each([
  ['3', 3],
  ['', 1],
  [undefined, 1],
  ['-2', 1],
  ['0', 1],
  ['1.5', 1],
  ['abc', 1],
  ['Infinity', 1],
])('parses "%s" seats in the URL as %i', (text, seats) => {
  expect(getSeatsFromQuerystring(text)).toBe(seats);
});

test.each([
  [4, [], 4],
  [4, [1, 2], 1],
  // The desk had more seats when they were booked.
  [3, [4], 0],
])('a desk with %i seats and bookings of %j seats has %i available seats', (seats, booked, seatsAvailable) => {
  const deskBookings = [...booked.map((count) => ({ deskRef: 'd', seats: count })), { deskRef: 'other', seats: 1 }];
  const desk = { id: 'd', seats } as Desk;
  expect(getDeskSeatsAvailable({ desk, deskBookings: deskBookings as DeskBooking[] })).toBe(seatsAvailable);
});

const create = (title: string, seatsAvailable: number, rest: Partial<Desk> = {}) =>
  ({ title, type: 'hotDesk', seats: 4, seatsAvailable, ...rest }) as DeskWithAvailableSeats;

test('sorts desks with enough seats first, and offices for rent last', () => {
  const desks = [
    create('Office', 4, { type: 'office' }),
    create('Full', 0),
    create('few', 1),
    create('b', 4, { createDate: '2026-01-01' }),
    create(' B', 4, { createDate: '2026-02-01' }),
    create('Assigned', 2, { type: 'office', companies: [{ id: 'c', title: 'C' }] }),
  ];
  const sorted = getSortedDesksByAvailability(desks, 2);
  expect(sorted.map(({ title }) => title)).toEqual(['Assigned', ' B', 'b', 'few', 'Full', 'Office']);
});

test.each([
  ['has a free seat', create('Some', 1), false, '1 / 4 available'],
  ['has no free seats', create('None', 0), false, 'Fully booked'],
  ["can't be booked on that day", create('Closed', 0), true, 'Unavailable'],
  ['is an office for rent', create('To let', 4, { type: 'office' }), true, 'Available'],
])('describes the availability of a desk that %s', (_, desk, isDayUnavailable, text) => {
  expect(getDeskAvailabilityText(intl, desk, isDayUnavailable)).toBe(text);
});
