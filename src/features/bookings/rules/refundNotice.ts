import { defineMessages, type IntlShape, type MessageDescriptor } from 'react-intl';
import { paymentTypeIsCredits, paymentTypeIsDayPasses } from '@/data/money/paymentTypes';
import { getPaymentKind, type PaymentKind } from '@/data/records/paymentKinds';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import { REFUND_THRESHOLD_ZERO_MINUTES } from '@/data/records/refund';
import { areCreditsShared } from '@/features/payments/rules/credits';
import { getRefundDurationLabel } from './refunds';

interface NoticeTexts {
  tooLate?: MessageDescriptor;
  untilStart: MessageDescriptor;
  until?: MessageDescriptor;
}

/** Refund notices by item and payment kind. Payments outside the app aren't refunded by the app. */
const noticesByPaymentKind: Record<'booking' | 'ticket', Record<PaymentKind, NoticeTexts | undefined>> = {
  booking: {
    free: undefined,
    externalPayment: undefined,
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
    invoices: defineMessages({
      tooLate: { defaultMessage: 'If you cancel this booking, the payment will not be refunded.' },
      untilStart: {
        defaultMessage: 'If you cancel this booking anytime before a starting time, 100% of payment will be refunded.',
      },
      until: {
        defaultMessage:
          'If you cancel this booking {duration} before a starting time, 100% of payment will be refunded.',
      },
    }),
    paymentGateway: defineMessages({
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
    free: undefined,
    dayPasses: undefined,
    externalPayment: undefined,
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
    invoices: defineMessages({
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
    paymentGateway: defineMessages({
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

/** Explains before the payment whether a later cancellation is refunded. Undefined if there is nothing to refund. */
export function getRefundNotice({
  intl,
  isTooLate,
  kind,
  organizationId,
  paymentMethod,
  refundThreshold,
}: {
  intl: IntlShape;
  /** Whether the refund deadline has already passed. */
  isTooLate: boolean;
  kind: keyof typeof noticesByPaymentKind;
  /** If set, credits only count if this location accepts them. */
  organizationId?: string;
  paymentMethod: PaymentMethodOption;
  refundThreshold: string | undefined;
}): string | undefined {
  const texts = noticesByPaymentKind[kind][getPaymentKind(paymentMethod.type)];
  if (!texts || isBalanceEmpty(paymentMethod, organizationId)) return undefined;
  if (isTooLate) return texts.tooLate && intl.formatMessage(texts.tooLate);
  if (refundThreshold === REFUND_THRESHOLD_ZERO_MINUTES) return intl.formatMessage(texts.untilStart);
  const duration = getRefundDurationLabel(intl, refundThreshold) ?? '';
  return texts.until && intl.formatMessage(texts.until, { duration });
}

/** Whether the balance can't pay anything, so that there is nothing to refund. */
function isBalanceEmpty(paymentMethod: PaymentMethodOption, organizationId: string | undefined): boolean {
  const { balance, type } = paymentMethod;
  if (paymentTypeIsDayPasses(type)) return !balance;
  if (!paymentTypeIsCredits(type)) return false;
  return !balance || (organizationId !== undefined && !areCreditsShared(paymentMethod, organizationId));
}
