import { getBookingInitialDurationMsec, getBookingStartDateMsec } from './slotProposal';

const MINUTE = 60_000;
const at = (time: string) => Date.parse(`2024-05-15T${time}:00Z`);

test.each([
  ['the usual length', 90, 60],
  ['as long as is free', 45, 45],
  ['never less than the minimum', 20, 30],
])('a booking is proposed for %s', (_, gap, duration) => {
  const proposed = getBookingInitialDurationMsec({
    bookingInitialDurationMsec: 60 * MINUTE,
    bookingMinimumMsec: 30 * MINUTE,
    intervalFromMsec: at('08:00'),
    intervalToMsec: at('08:00') + gap * MINUTE,
  });
  expect(proposed).toBe(duration * MINUTE);
});

test.each([
  ['as tapped', '10:07', '10:30', '12:00', '10:30'],
  ['in the past while its end is ahead', '10:07', '09:15', '12:00', '09:15'],
  ['so that it ends on the next step', '10:07', '08:00', '12:00', '09:15'],
  ['one step on when now is a step', '10:15', '08:00', '12:00', '09:30'],
  ['before the next booking', '10:07', '11:30', '12:00', '11:00'],
  ['before the next booking, also in the past', '10:07', '08:00', '09:00', '08:00'],
])('it starts %s', (_, now, tapped, freeUntil, start) => {
  jest.useFakeTimers({ now: at(now) });
  const proposed = getBookingStartDateMsec({
    bookingInitialDurationMsec: 60 * MINUTE,
    bookingStepMinutes: 15,
    dateSelectedMsec: at(tapped),
    intervalToMsec: at(freeUntil),
  });
  expect(proposed).toBe(at(start));
});
