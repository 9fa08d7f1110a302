import { isCheckInAwaited } from './checkIn';

const enabled = { bookingAutoReleaseEnabled: true };

test.each([
  ['check-in is enabled for the room', enabled],
  ['only the title of the room is known', { title: 'Atlas' }],
])('a booking requires a check-in when %s', (_, room) => {
  expect(isCheckInAwaited(room, { isCheckInRequired: true })).toBe(true);
});

test.each([
  ['check-in is disabled for the room', { bookingAutoReleaseEnabled: false }, {}],
  ['the booking was paid', enabled, { isCheckInRequired: false }],
  ['the booking is already checked in', enabled, { isCheckedIn: true }],
])('a booking requires no check-in when %s', (_, room, booking) => {
  expect(isCheckInAwaited(room, { isCheckInRequired: true, ...booking })).toBe(false);
});
