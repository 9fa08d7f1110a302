import { getDateObjectFromQuerystring, getDateQuerystring } from '@/data/dates/dates';
import { getBookingPeriodAvailabilityLimit, isBeyondBookingPeriod } from './bookingPeriod';

test.each([
  ['BOOKING_PERIOD_ONE_WEEK', '2023-03-01', '2023-03-07'],
  ['BOOKING_PERIOD_TWO_WEEKS', '2023-03-01', '2023-03-14'],
  ['BOOKING_PERIOD_ONE_MONTH', '2023-03-15', '2023-04-14'],
  ['BOOKING_PERIOD_ONE_MONTH', '2023-03-01', '2023-03-28'],
  ['BOOKING_PERIOD_ONE_MONTH', '2024-03-01', '2024-03-29'],
  ['BOOKING_PERIOD_ONE_MONTH', '2023-02-01', '2023-02-28'],
  ['BOOKING_PERIOD_SIX_MONTHS', '2023-08-15', '2024-02-14'],
  ['BOOKING_PERIOD_ONE_YEAR', '2024-03-01', '2025-02-28'],
  [undefined, '2023-03-01', '2023-03-01'],
])('with the booking period %s, members can book from %s until %s', (period, first, last) => {
  const window = { dateStartObject: getDateObjectFromQuerystring(first), period };
  expect(getDateQuerystring(getBookingPeriodAvailabilityLimit(window))).toBe(last);
});

test('treats the day after the booking period as too far ahead', () => {
  const window = { dateStartObject: getDateObjectFromQuerystring('2023-12-28'), period: 'BOOKING_PERIOD_ONE_WEEK' };
  const isTooFar = ['2023-12-28', '2024-01-03', '2024-01-04'].map((day) =>
    isBeyondBookingPeriod({ ...window, dateObject: getDateObjectFromQuerystring(day) }),
  );
  expect(isTooFar).toEqual([false, false, true]);
});
