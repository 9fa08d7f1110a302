import { defineMessages, type IntlShape, type MessageDescriptor } from 'react-intl';
import {
  paymentTypeIsBill,
  paymentTypeIsCredits,
  paymentTypeIsDayPasses,
  paymentTypeIsNotSaved,
  paymentTypeIsSaved,
} from '@/data/helpers/paymentTypes';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import { REFUND_THRESHOLD_ZERO_MINUTES } from '@/data/records/refund';
import { areCreditsShared } from '@/features/payments/rules/credits';
import { getRefundDurationLabel } from './refunds';

type PaidWith = 'credits' | 'dayPasses' | 'invoice' | 'card';

/** By what is cancelled and what it was paid with. */
const notices: Record<
  'booking' | 'ticket',
  Partial<Record<PaidWith, { tooLate?: MessageDescriptor; untilStart: MessageDescriptor; until?: MessageDescriptor }>>
> = {
  booking: {
    credits: defineMessages({
      tooLate: { defaultMessage: 'If you cancel this booking, no credits will be refunded.' },
      untilStart: {
        defaultMessage: 'If you cancel this booking anytime before a starting time, 100% of credits will be refunded.',
      },
      until: {
        defaultMessage:
          'If you cancel this booking {duration} before a starting time, 100% of credits will be refunded.',
      },
    }),
    dayPasses: defineMessages({
      tooLate: { defaultMessage: 'If you cancel this booking, no day passes will be refunded.' },
      untilStart: {
        defaultMessage:
          'If you cancel this booking anytime before a starting time, 100% of day passes will be refunded.',
      },
    }),
    invoice: defineMessages({
      tooLate: { defaultMessage: 'If you cancel this booking, the payment will not be refunded.' },
      untilStart: {
        defaultMessage: 'If you cancel this booking anytime before a starting time, 100% of payment will be refunded.',
      },
      until: {
        defaultMessage:
          'If you cancel this booking {duration} before a starting time, 100% of payment will be refunded.',
      },
    }),
    card: defineMessages({
      tooLate: { defaultMessage: 'If you cancel this booking, the payment will not be refunded.' },
      untilStart: {
        defaultMessage: 'If you cancel this booking anytime before a starting time, you may be eligible for a refund.',
      },
      until: {
        defaultMessage:
          'If you cancel this booking {duration} before a starting time, you may be eligible for a refund.',
      },
    }),
  },
  ticket: {
    credits: defineMessages({
      tooLate: { defaultMessage: 'If you cancel this ticket, no credits will be refunded.' },
      untilStart: {
        defaultMessage:
          'If you cancel this ticket anytime before an event starting time, 100% of credits will be refunded.',
      },
      until: {
        defaultMessage:
          'If you cancel this ticket {duration} before an event starting time, 100% of credits will be refunded.',
      },
    }),
    invoice: defineMessages({
      tooLate: { defaultMessage: 'If you cancel this ticket, the payment will not be refunded.' },
      untilStart: {
        defaultMessage:
          'If you cancel this ticket anytime before an event starting time, 100% of payment will be refunded.',
      },
      until: {
        defaultMessage:
          'If you cancel this ticket {duration} before an event starting time, 100% of payment will be refunded.',
      },
    }),
    card: defineMessages({
      tooLate: { defaultMessage: 'If you cancel this ticket, the payment will not be refunded.' },
      untilStart: {
        defaultMessage:
          'If you cancel this ticket anytime before an event starting time, you may be eligible for a refund.',
      },
      until: {
        defaultMessage:
          'If you cancel this ticket {duration} before an event starting time, you may be eligible for a refund.',
      },
    }),
  },
};

/** What a cancellation will give back, told before paying; nothing where nothing is paid. */
export function getRefundNotice({
  intl,
  isTooLate,
  kind,
  organizationId,
  paymentMethod,
  refundThreshold,
}: {
  intl: IntlShape;
  /** Even now a payment would not be given back. */
  isTooLate: boolean;
  kind: keyof typeof notices;
  /** Where only the credits count that this location takes. */
  organizationId?: string;
  paymentMethod: PaymentMethodOption;
  refundThreshold: string | undefined;
}): string | undefined {
  const paidWith = getPaidWith(paymentMethod, organizationId);
  const texts = paidWith && notices[kind][paidWith];
  if (!texts) return undefined;
  if (isTooLate) return texts.tooLate && intl.formatMessage(texts.tooLate);
  if (refundThreshold === REFUND_THRESHOLD_ZERO_MINUTES) return intl.formatMessage(texts.untilStart);
  const duration = getRefundDurationLabel(intl, refundThreshold) ?? '';
  return texts.until && intl.formatMessage(texts.until, { duration });
}

/** An empty balance pays nothing, so that nothing comes back. */
function getPaidWith(paymentMethod: PaymentMethodOption, organizationId: string | undefined): PaidWith | undefined {
  const { balance, type } = paymentMethod;
  if (paymentTypeIsCredits(type)) {
    const isTaken = organizationId === undefined || areCreditsShared(paymentMethod, organizationId);
    return balance && isTaken ? 'credits' : undefined;
  }
  if (paymentTypeIsDayPasses(type)) return balance ? 'dayPasses' : undefined;
  if (paymentTypeIsBill(type)) return 'invoice';
  return paymentTypeIsNotSaved(type) || paymentTypeIsSaved(type) ? 'card' : undefined;
}
