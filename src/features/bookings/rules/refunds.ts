import type { IntlShape } from 'react-intl';
import { formatDurationRounded, HOUR } from '@/data/dates/durations';
import { getTimestamp, type Instant } from '@/data/dates/timeZones';
import type { BillItem } from '@/data/records/billItem';
import type { EventUser } from '@/data/records/eventUser';
import { getPaymentKind, type PaymentKind } from '@/data/records/paymentKinds';
import { REFUND_THRESHOLD_NO_REFUND, REFUND_THRESHOLD_ZERO_MINUTES, type RefundThreshold } from '@/data/records/refund';
import type { Transaction } from '@/data/records/transaction';

const thresholdDurations: Record<RefundThreshold, number> = {
  zeroMinutes: 0,
  fifteenMinutes: HOUR / 4,
  thirtyMinutes: HOUR / 2,
  oneHour: HOUR,
  twoHours: 2 * HOUR,
  fourHours: 4 * HOUR,
  sixHours: 6 * HOUR,
  twelveHours: 12 * HOUR,
  oneDay: 24 * HOUR,
  twoDays: 48 * HOUR,
  noRefund: 0,
};

/** Returns how long before the start a payment is refunded, in milliseconds. Defaults to 0: until the start. */
export const getRefundThresholdTimestamp = (refundThreshold?: string): number =>
  thresholdDurations[refundThreshold as RefundThreshold] ?? 0;

/** Formats a refund threshold, such as "15 minutes". Undefined for thresholds without a duration. */
export function getRefundDurationLabel(intl: IntlShape, refundThreshold?: string): string | undefined {
  const length = getRefundThresholdTimestamp(refundThreshold);
  return length > 0 ? formatDurationRounded(intl, length) : undefined;
}

export function getEventRefundLabel(intl: IntlShape, refundThreshold?: string): string | undefined {
  switch (refundThreshold) {
    case REFUND_THRESHOLD_NO_REFUND:
      return intl.formatMessage({ defaultMessage: 'No Refund' });
    case REFUND_THRESHOLD_ZERO_MINUTES:
      return intl.formatMessage({ defaultMessage: 'Before the Start' });
    default:
      return getRefundDurationLabel(intl, refundThreshold);
  }
}

/** Whether the refund deadline has passed for a booking or event that starts at `startDate`. */
export const isRefundThresholdPassed = (refundThreshold: string | undefined, startDate: Instant, now: number) =>
  refundThreshold === REFUND_THRESHOLD_NO_REFUND ||
  getTimestamp(startDate) - getRefundThresholdTimestamp(refundThreshold) < now;

/** Whether the refund deadline of a ticket has passed. Tickets of cancelled events are always refunded. */
export const isEventRefundThresholdPassed = (
  { event, refundThreshold = event?.refundThreshold }: Pick<EventUser, 'event' | 'refundThreshold'>,
  now: number,
) => !event?.cancelDate && isRefundThresholdPassed(refundThreshold, event?.startDate ?? Number.NaN, now);

interface PaidRecord {
  billItem?: BillItem;
  paymentType?: string;
  transaction?: Transaction;
}

/** Whether the app can refund a payment, by payment kind. Unknown amounts count as refundable. */
const refundChecksByPaymentKind: Record<PaymentKind, (paid: PaidRecord) => boolean> = {
  free: () => false,
  credits: ({ transaction }) => transaction?.credits?.amount !== 0,
  dayPasses: ({ transaction }) => transaction?.dayPasses?.amount !== 0,
  invoices: ({ billItem }) => Boolean(billItem),
  externalPayment: () => false,
  paymentGateway: ({ transaction }) => !['PENDING', 'FAILED'].includes(transaction?.money?.status ?? ''),
};

/** Explains before a cancellation whether the payment of a booking or ticket will be refunded. */
export function getRefundText({
  intl,
  isOwn,
  thresholdPassed,
  ...paid
}: PaidRecord & {
  intl: IntlShape;
  /** Whether the booking or ticket belongs to the user who cancels it. */
  isOwn: boolean;
  thresholdPassed: boolean;
}): string {
  const kind = getPaymentKind(paid.paymentType);
  if (!refundChecksByPaymentKind[kind](paid))
    return intl.formatMessage({ defaultMessage: 'This action is irreversible.' });
  if (!thresholdPassed)
    return isOwn
      ? intl.formatMessage({ defaultMessage: 'You may be eligible for a refund.' })
      : intl.formatMessage({ defaultMessage: 'The payment may be refunded.' });
  if (kind === 'credits') return intl.formatMessage({ defaultMessage: 'No credits will be refunded.' });
  if (kind === 'dayPasses') return intl.formatMessage({ defaultMessage: 'No day passes will be refunded.' });
  return intl.formatMessage({ defaultMessage: 'The payment will not be refunded.' });
}
