import { EXCEPTION_PAYMENT_METHOD_NOT_VALID } from '@/data/api/exceptions';
import { MINUTE } from '@/data/dates/durations';
import type { Transaction } from '@/data/records/transaction';
import { getPaymentUrlByPaymentMethodType } from '@/features/payments/rules/paymentPages';
import type { Data, GatewayPayment } from '../data/data';
import { ownOrigin } from '../ownOrigin';
import { RequestError } from '../requestError';
import { storeCard } from './paymentMethods';

/** How long a purchase waits for its payment at a gateway. */
const PAYMENT_TIMEOUT = 15 * MINUTE;
/** Banks take longer. */
const TRANSFER_DURATION = MINUTE;

/** Asks a gateway for the money, and waits for the payer to bring it there. */
export function startGatewayPayment(
  data: Data,
  paymentType: string,
  money: Omit<NonNullable<Transaction['money']>, 'id' | 'status'> & { id: string },
  { title, owner, onPaid, onFailed }: Pick<GatewayPayment, 'title' | 'owner' | 'onPaid' | 'onFailed'>,
): Transaction {
  const requestId = money.id;
  const url = getPaymentUrlByPaymentMethodType({ locale: 'en' }, requestId, paymentType, ownOrigin);
  if (!url) throw new RequestError(EXCEPTION_PAYMENT_METHOD_NOT_VALID, 'This cannot be paid that way.');

  const transaction: Transaction = { money: { ...money, status: 'PENDING', payment: { requestId, url } } };
  const payment = { title, transaction, endDate: Date.now() + PAYMENT_TIMEOUT, paymentType, owner, onPaid, onFailed };
  data.gatewayPayments.set(requestId, payment);
  return transaction;
}

/** What a gateway says of a payment. One that is processing arrives a little later. */
export function setPaymentStatus(data: Data, requestId: string, status: 'APPROVED' | 'FAILED' | 'PROCESSING') {
  const payment = data.gatewayPayments.get(requestId);
  if (!payment) return;
  const isByCard = payment.transaction.money?.status !== 'PROCESSING';
  Object.assign(payment.transaction.money ?? {}, { status, payment: undefined });
  if (status === 'PROCESSING') {
    payment.endDate = Date.now() + TRANSFER_DURATION;
    return;
  }
  data.gatewayPayments.delete(requestId);
  if (status === 'FAILED') {
    payment.onFailed();
    return;
  }
  payment.onPaid?.(isByCard ? storeCard(data, payment) : undefined);
}

/** What nobody has paid for in time is taken back. */
export function expirePendingPayments(data: Data) {
  for (const [requestId, { endDate, transaction }] of data.gatewayPayments)
    if (endDate < Date.now())
      setPaymentStatus(data, requestId, transaction.money?.status === 'PROCESSING' ? 'APPROVED' : 'FAILED');
}
