import { useRef } from 'react';
import { useIntl } from 'react-intl';
import { isAnswerLost } from '@/data/api/apiError';
import { askAfterLoss } from '@/data/api/askAfterLoss';
import { askToGoOn } from '@/data/helpers/askToGoOn';
import { useConfirmedSubmit } from '@/data/hooks/useConfirmedSubmit';
import type { BillItem } from '@/data/records/billItem';
import type { Refund } from '@/data/records/refund';
import type { Transaction } from '@/data/records/transaction';
import { getRefundText } from '../rules/refunds';
import { showAlertDeleteSuccess } from '../rules/showAlertDeleteSuccess';

/** A record that tells how it was paid, if it was. */
interface Paid {
  billItem?: BillItem;
  deleteDate?: string | null;
  paymentType?: string;
  transaction?: Transaction;
}

export interface CancellationOptions<Item extends Paid> {
  title: string;
  question: string;
  /** Whether a payment is not given back any more. */
  isTooLate: (item: Item, now: number) => boolean;
  /** Fetches it anew. */
  read: (item: Item) => Promise<Item>;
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
  read,
  request,
  onSuccess,
}: CancellationOptions<Item>) {
  const intl = useIntl();

  const told = useRef('');

  const ask = (item: Item) => {
    const thresholdPassed = isTooLate(item, Date.now());
    told.current = `${question} ${getRefundText({ ...item, intl, thresholdPassed })}`;
    return { title, text: told.current };
  };
  /** It may have been moved since, or the time for a refund has passed: then the question is another. */
  const askAgain = async (item: Item) => {
    const answered = told.current;
    const latest = ask(await read(item));
    if (latest.text !== answered) await askToGoOn(intl, latest);
  };
  const isCanceled = async (item: Item) => {
    let latest: Item | undefined;
    await askAfterLoss(async () => {
      latest = await read(item);
    });
    return Boolean(latest?.deleteDate);
  };
  const cancelItem = async (item: Item) => {
    await askAgain(item);
    const answer = await request(item).catch(async (error) => {
      if (!isAnswerLost(error) || !(await isCanceled(item))) throw error;
    });
    const refund = answer?.payload?.refund;
    const currencyCode = item.transaction?.money?.currencyCode || item.billItem?.currencyCode;
    if (refund) showAlertDeleteSuccess({ currencyCode, intl, refund });
    return item;
  };
  const { submit, isSubmitting } = useConfirmedSubmit(ask, cancelItem, onSuccess);
  return { cancel: submit, isCanceling: isSubmitting };
}
