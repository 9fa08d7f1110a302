import type { IntlShape } from 'react-intl';
import {
  paymentTypeIsBill,
  paymentTypeIsCredits,
  paymentTypeIsNotSaved,
  paymentTypeIsSaved,
} from '@/data/helpers/paymentTypes';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import { REFUND_THRESHOLD_NO_REFUND, REFUND_THRESHOLD_ZERO_MINUTES } from '@/data/records/refund';
import { getRefundDurationLabel, isRefundThresholdPassed } from '@/features/bookings/rules/refunds';
import { areCreditsShared } from './bookingCredits';

/** Until when a booking of a room can be moved, and given back. */
interface Policy {
  bookingRefundThreshold: string | undefined;
  intl: IntlShape;
}

interface PolicyTexts {
  never: string;
  untilStart: string;
  until: (duration: string) => string;
}

function describePolicy({ bookingRefundThreshold, intl }: Policy, { never, until, untilStart }: PolicyTexts) {
  if (bookingRefundThreshold === REFUND_THRESHOLD_NO_REFUND) return never;
  if (bookingRefundThreshold === REFUND_THRESHOLD_ZERO_MINUTES) return untilStart;
  const duration = getRefundDurationLabel(intl, bookingRefundThreshold);
  return duration && until(duration);
}

/** The policy as a choice in the room's settings. */
export const getRoomBookingRefundLabel = ({ intl, refundThreshold }: { intl: IntlShape; refundThreshold?: string }) =>
  describePolicy(
    { bookingRefundThreshold: refundThreshold, intl },
    {
      never: intl.formatMessage({ defaultMessage: 'Not Allowed' }),
      untilStart: intl.formatMessage({ defaultMessage: 'Before the Start' }),
      until: (duration) => duration,
    },
  );

/** The policy as one of the room's rules. */
export const getRoomBookingRefundThresholdOverview = ({ intl, ...policy }: Policy) =>
  describePolicy(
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

/** The policy for somebody who is about to move a booking. */
export const getRoomBookingTimeEditingNotice = ({ intl, ...policy }: Policy) =>
  describePolicy(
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

/** What a cancellation will give back, told before booking; nothing where nothing is paid. */
export function getBookingRefundNotice({
  intl,
  now,
  organizationId,
  paymentMethod: method,
  refundThreshold,
  startDate,
}: {
  intl: IntlShape;
  now: number;
  organizationId: string;
  paymentMethod: PaymentMethodOption;
  refundThreshold: string | undefined;
  startDate: number;
}): string | undefined {
  const isPassed = isRefundThresholdPassed(refundThreshold, startDate, now);
  const isAnytime = refundThreshold === REFUND_THRESHOLD_ZERO_MINUTES;
  const duration = getRefundDurationLabel(intl, refundThreshold) ?? '';

  if (paymentTypeIsCredits(method.type)) {
    if (!method.balance || !areCreditsShared(method, organizationId)) return undefined;
    if (isPassed)
      return intl.formatMessage({ defaultMessage: 'If you cancel this booking, no credits will be refunded.' });
    if (isAnytime)
      return intl.formatMessage({
        defaultMessage: 'If you cancel this booking anytime before a starting time, 100% of credits will be refunded.',
      });
    return intl.formatMessage(
      {
        defaultMessage:
          'If you cancel this booking {duration} before a starting time, 100% of credits will be refunded.',
      },
      { duration },
    );
  }

  const isBill = paymentTypeIsBill(method.type);
  if (!isBill && !paymentTypeIsNotSaved(method.type) && !paymentTypeIsSaved(method.type)) return undefined;
  if (isPassed)
    return intl.formatMessage({ defaultMessage: 'If you cancel this booking, the payment will not be refunded.' });
  if (isBill)
    return isAnytime
      ? intl.formatMessage({
          defaultMessage:
            'If you cancel this booking anytime before a starting time, 100% of payment will be refunded.',
        })
      : intl.formatMessage(
          {
            defaultMessage:
              'If you cancel this booking {duration} before a starting time, 100% of payment will be refunded.',
          },
          { duration },
        );
  return isAnytime
    ? intl.formatMessage({
        defaultMessage: 'If you cancel this booking anytime before a starting time, you may be eligible for a refund.',
      })
    : intl.formatMessage(
        {
          defaultMessage:
            'If you cancel this booking {duration} before a starting time, you may be eligible for a refund.',
        },
        { duration },
      );
}
