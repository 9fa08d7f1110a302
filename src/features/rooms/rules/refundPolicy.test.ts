import { createIntl } from 'react-intl';
import { getRoomBookingTimeEditingNotice } from './refundPolicy';

const intl = createIntl({ locale: 'en' });

test.each([
  ['oneDay', 'You can edit the booking up until 1 day before it starts.'],
  ['zeroMinutes', 'You can edit the booking up until it starts.'],
  ['noRefund', 'Canceled bookings will not be refunded.'],
  [undefined, undefined],
])('explains until when a booking with the refund threshold %s can be edited', (bookingRefundThreshold, notice) => {
  expect(getRoomBookingTimeEditingNotice({ bookingRefundThreshold, intl })).toBe(notice);
});
