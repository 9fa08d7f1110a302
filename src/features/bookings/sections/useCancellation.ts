import { useIntl } from 'react-intl';
import { useConfirmedSubmit } from '@/data/hooks/useConfirmedSubmit';
import type { BillItem } from '@/data/records/billItem';
import type { Refund } from '@/data/records/refund';
import type { Transaction } from '@/data/records/transaction';
import { getRefundText } from '../rules/refunds';
import { showAlertDeleteSuccess } from '../rules/showAlertDeleteSuccess';

/** A record that tells how it was paid, if it was. */
interface Paid {
  billItem?: BillItem;
  paymentType?: string;
  transaction?: Transaction;
}

export interface CancellationOptions<Item extends Paid> {
  title: string;
  question: string;
  /** Whether a payment is not given back any more. */
  isTooLate: (item: Item, now: number) => boolean;
  request: (item: Item) => Promise<{ payload?: { refund?: Refund } }>;
  onSuccess?: (item: Item) => void;
}

/**
 * Cancels a booking, a ticket and the like for somebody who was told what becomes of the payment, and tells what was
 * given back.
 */
export function useCancellation<Item extends Paid>({
  title,
  question,
  isTooLate,
  request,
  onSuccess,
}: CancellationOptions<Item>) {
  const intl = useIntl();

  const ask = (item: Item) => {
    const thresholdPassed = isTooLate(item, Date.now());
    return { title, text: `${question} ${getRefundText({ ...item, intl, thresholdPassed })}` };
  };
  const cancelItem = async (item: Item) => {
    const { payload } = await request(item);
    const currencyCode = item.transaction?.money?.currencyCode || item.billItem?.currencyCode;
    if (payload?.refund) showAlertDeleteSuccess({ currencyCode, intl, refund: payload.refund });
    return item;
  };
  const { submit, isSubmitting } = useConfirmedSubmit(ask, cancelItem, onSuccess);
  return { cancel: submit, isCanceling: isSubmitting };
}
