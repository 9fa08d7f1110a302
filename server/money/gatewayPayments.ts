import { EXCEPTION_PAYMENT_METHOD_NOT_VALID } from '@/data/api/exceptions';
import { MINUTE } from '@/data/dates/durations';
import type { Transaction } from '@/data/records/transaction';
import { getPaymentUrlByPaymentMethodType } from '@/features/payments/rules/paymentPages';
import type { Data, GatewayPayment } from '../data/data';
import { originPlaceholder } from '../originPlaceholder';
import { RequestError } from '../requestError';
import { storeCard } from './paymentMethods';

/** Time until a purchase is cancelled if it wasn't paid at the gateway. */
const PAYMENT_TIMEOUT = 15 * MINUTE;
/** Duration of a bank transfer. */
const TRANSFER_DURATION = MINUTE;

/** Creates a payment request at a gateway, which the payer has to complete. */
export function startGatewayPayment(
  data: Data,
  paymentType: string,
  money: Omit<NonNullable<Transaction['money']>, 'id' | 'status'> & { id: string },
  { title, owner, onPaid, onFailed }: Pick<GatewayPayment, 'title' | 'owner' | 'onPaid' | 'onFailed'>,
): Transaction {
  const requestId = money.id;
  const url = getPaymentUrlByPaymentMethodType({ locale: 'en' }, requestId, paymentType, originPlaceholder);
  if (!url) throw new RequestError(EXCEPTION_PAYMENT_METHOD_NOT_VALID, 'This cannot be paid that way.');

  const transaction: Transaction = { money: { ...money, status: 'PENDING', payment: { requestId, url } } };
  const payment = { title, transaction, endDate: Date.now() + PAYMENT_TIMEOUT, paymentType, owner, onPaid, onFailed };
  data.gatewayPayments.set(requestId, payment);
  return transaction;
}

/** Handles a payment status reported by a gateway. `PROCESSING` stands for a bank transfer, which is approved later. */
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

/** Cancels purchases that weren't paid in time, and approves bank transfers. */
export function expirePendingPayments(data: Data) {
  for (const [requestId, { endDate, transaction }] of data.gatewayPayments)
    if (endDate < Date.now())
      setPaymentStatus(data, requestId, transaction.money?.status === 'PROCESSING' ? 'APPROVED' : 'FAILED');
}
