import type { IntlShape } from 'react-intl';
import { REFUND_THRESHOLD_NO_REFUND, REFUND_THRESHOLD_ZERO_MINUTES } from '@/data/records/refund';
import { getRefundDurationLabel } from '@/features/bookings/rules/refunds';

/** The refund threshold is also the deadline for moving a booking. */
interface RefundPolicyOptions {
  bookingRefundThreshold: string | undefined;
  intl: IntlShape;
}

interface PolicyTexts {
  never: string;
  untilStart: string;
  until: (duration: string) => string;
}

function getRefundPolicyText(
  { bookingRefundThreshold, intl }: RefundPolicyOptions,
  { never, until, untilStart }: PolicyTexts,
) {
  if (bookingRefundThreshold === REFUND_THRESHOLD_NO_REFUND) return never;
  if (bookingRefundThreshold === REFUND_THRESHOLD_ZERO_MINUTES) return untilStart;
  const duration = getRefundDurationLabel(intl, bookingRefundThreshold);
  return duration && until(duration);
}

/** Formats the refund policy as an option in the room settings. */
export const getRoomBookingRefundLabel = ({ intl, refundThreshold }: { intl: IntlShape; refundThreshold?: string }) =>
  getRefundPolicyText(
    { bookingRefundThreshold: refundThreshold, intl },
    {
      never: intl.formatMessage({ defaultMessage: 'Not Allowed' }),
      untilStart: intl.formatMessage({ defaultMessage: 'Before the Start' }),
      until: (duration) => duration,
    },
  );

/** Formats the refund policy as a sentence in the list of booking rules. */
export const getRoomBookingRefundThresholdOverview = ({ intl, ...policy }: RefundPolicyOptions) =>
  getRefundPolicyText(
    { intl, ...policy },
    {
      never: intl.formatMessage({ defaultMessage: 'Canceled bookings will not be refunded.' }),
      untilStart: intl.formatMessage({
        defaultMessage: 'Bookings canceled any time before a starting time will be refunded.',
      }),
      until: (duration) =>
        intl.formatMessage(
          { defaultMessage: 'Bookings canceled {duration} before a starting time will be refunded.' },
          { duration },
        ),
    },
  );

/** Formats the refund policy as a notice for users who edit a booking. */
export const getRoomBookingTimeEditingNotice = ({ intl, ...policy }: RefundPolicyOptions) =>
  getRefundPolicyText(
    { intl, ...policy },
    {
      never: intl.formatMessage({ defaultMessage: 'Canceled bookings will not be refunded.' }),
      untilStart: intl.formatMessage({ defaultMessage: 'You can edit the booking up until it starts.' }),
      until: (duration) =>
        intl.formatMessage(
          { defaultMessage: 'You can edit the booking up until {duration} before it starts.' },
          { duration },
        ),
    },
  );
