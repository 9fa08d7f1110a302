import type { ReportedPaymentOutcome } from '@/data/records/reportedPaymentOutcome';
import type { Subscription } from '@/data/records/subscription';
import type { Transaction } from '@/data/records/transaction';
import { isSameId } from '../comparison/ids';

/** Fields that show whether a record waits for a payment. */
interface Payable extends Pick<Subscription, 'isSubscriptionPurchaseInProcess' | 'isSubscriptionPurchaseReported'> {
  id?: string | number;
  transaction?: Transaction;
  /** Tickets also have the payment request here. */
  paymentRequestId?: string;
  paymentUrl?: string;
  deleteDate?: string | null;
}

/**
 * Returns records, in any structure, with the reported outcome of each payment that they show as pending. Records with a
 * final status don't change. Returns the same objects where nothing changes.
 */
export function withPaymentOutcomes<Value>(value: Value, reports: ReportedPaymentOutcome[]): Value {
  if (typeof value !== 'object' || value === null || reports.length === 0) return value;
  let changed = value;
  for (const name in value) {
    const updated = withPaymentOutcomes(value[name], reports);
    if (updated === value[name]) continue;
    if (changed === value) changed = (Array.isArray(value) ? [...value] : { ...value }) as typeof value;
    changed[name] = updated;
  }
  return withPaymentOutcome(changed, reports);
}

function withPaymentOutcome<Item extends Payable>(item: Item, reports: ReportedPaymentOutcome[]): Item {
  const { id, isSubscriptionPurchaseInProcess, isSubscriptionPurchaseReported, paymentRequestId, transaction } = item;
  const money = transaction?.money;
  const requestId = money?.payment?.requestId ?? paymentRequestId;
  const report = requestId ? reports.find((each) => each.requestId === requestId) : undefined;
  if (report?.status) {
    const { date, status } = report;
    return {
      ...item,
      paymentRequestId: undefined,
      paymentUrl: undefined,
      // The server deletes records whose payment has failed.
      deleteDate: status === 'FAILED' ? new Date(date).toISOString() : item.deleteDate,
      transaction: money && { ...transaction, money: { ...money, status, payment: undefined, isUnconfirmed: true } },
    };
  }
  const purchase = isSubscriptionPurchaseInProcess
    ? reports.find(({ subscriberRef }) => isSameId(subscriberRef, id))
    : undefined;
  if (!purchase?.status || isSubscriptionPurchaseReported) return item;
  return purchase.status === 'FAILED'
    ? { ...item, isSubscriptionPurchaseInProcess: false }
    : { ...item, isSubscriptionPurchaseReported: true };
}
