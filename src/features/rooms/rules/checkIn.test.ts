import { isCheckInAwaited } from './checkIn';

test.each([
  ['needs one', { bookingAutoReleaseEnabled: true }, {}, true],
  ['comes with no more than the name of its room', { title: 'Atlas' }, {}, true],
  ['has a room that goes to nobody else', { bookingAutoReleaseEnabled: false }, {}, false],
  ['was paid', { bookingAutoReleaseEnabled: true }, { isCheckInRequired: false }, false],
  ['has people in the room', { bookingAutoReleaseEnabled: true }, { isCheckedIn: true }, false],
])('a check-in to a booking that %s', (_, room, booking, isAwaited) => {
  expect(isCheckInAwaited(room, { isCheckInRequired: true, ...booking })).toBe(isAwaited);
});
