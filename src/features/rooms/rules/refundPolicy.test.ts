import { createIntl } from 'react-intl';
import { getBookingRefundNotice, getRoomBookingTimeEditingNotice } from './refundPolicy';

const intl = createIntl({ locale: 'en' });

test.each([
  ['oneDay', 'You can edit the booking up until 1 day before it starts.'],
  ['zeroMinutes', 'You can edit the booking up until it starts.'],
  ['noRefund', 'Canceled bookings will not be refunded.'],
  [undefined, undefined],
])('the notice of "%s"', (bookingRefundThreshold, notice) => {
  expect(getRoomBookingTimeEditingNotice({ bookingRefundThreshold, intl })).toBe(notice);
});

test.each([
  ['CREDITS_PERSONAL', 'twoHours', 3, 'you cancel this booking 2 hours before a starting time, 100% of credits will'],
  ['CREDITS_PERSONAL', 'twoHours', 1, 'no credits will be refunded'],
  ['USER_BILL', 'zeroMinutes', 1, 'anytime before a starting time, 100% of payment'],
  ['STRIPE_CARD', 'twoHours', 3, '2 hours before a starting time, you may be eligible'],
  ['STRIPE', 'noRefund', 99, 'the payment will not be refunded'],
  ['EXTERNAL', 'twoHours', 3, undefined],
])('%s with the threshold %s, %s hours ahead', (type, refundThreshold, hours, text) => {
  const startDate = hours * 3_600_000;
  const paymentMethod = { type: `PAYMENT_TYPE_${type}`, balance: 5, organizationRef: 'pier' };
  const notice = getBookingRefundNotice({
    intl,
    now: 0,
    organizationId: 'pier',
    paymentMethod,
    refundThreshold,
    startDate,
  });
  if (text) expect(notice).toContain(text);
  else expect(notice).toBeUndefined();
});
