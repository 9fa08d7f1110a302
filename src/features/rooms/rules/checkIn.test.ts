import { isCheckInAwaited } from './checkIn';

test.each([
  ['check-in is enabled for the room', { bookingAutoReleaseEnabled: true }, {}, true],
  ['only the title of the room is known', { title: 'Atlas' }, {}, true],
  ['check-in is disabled for the room', { bookingAutoReleaseEnabled: false }, {}, false],
  ['the booking was paid', { bookingAutoReleaseEnabled: true }, { isCheckInRequired: false }, false],
  ['the booking is already checked in', { bookingAutoReleaseEnabled: true }, { isCheckedIn: true }, false],
])('returns whether a booking requires a check-in when %s', (_, room, booking, isAwaited) => {
  expect(isCheckInAwaited(room, { isCheckInRequired: true, ...booking })).toBe(isAwaited);
});
