import { useIntl } from 'react-intl';
import { isNotFoundError, isOutcomeUnknown } from '@/data/api/apiError';
import { getServerTime } from '@/data/api/serverClock';
import { alertSuccess } from '@/data/errors/errors';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useConfirmedSubmitWithRefetch } from '@/data/hooks/useConfirmedSubmitWithRefetch';
import type { BillItem } from '@/data/records/billItem';
import type { Refund } from '@/data/records/refund';
import type { Transaction } from '@/data/records/transaction';
import type { User } from '@/data/records/user';
import { getRefundSentence } from '../rules/refundSentence';
import { getRefundText } from '../rules/refunds';

/** A record that tells how it was paid, if it was. */
interface CancellableRecord {
  billItem?: BillItem;
  deleteDate?: string | null;
  paymentType?: string;
  transaction?: Transaction;
  /** Whose it is: bookings say that in the one way, tickets in the other. */
  userOwner?: User;
  userRef?: string;
}

export interface CancellationOptions<Item extends CancellableRecord> {
  title: string;
  question: string;
  /** Returns the name of the booked item, for the question. */
  getSubject: (item: Item) => string | undefined;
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
export function useCancellation<Item extends CancellableRecord>({
  title,
  question,
  getSubject,
  isTooLate,
  read: refetch,
  request,
  onSuccess,
}: CancellationOptions<Item>) {
  const intl = useIntl();
  const { userRef } = useOrganizationContext();

  /** Servers may forget what was cancelled. Where nobody can say so now, the page shows it later. */
  const isCanceled = (item: Item) => refetch(item).then(({ deleteDate }) => Boolean(deleteDate), isNotFoundError);
  const cancelItem = async (item: Item) => {
    const answer = await request(item).catch(async (error) => {
      if (!isOutcomeUnknown(error) || !(await isCanceled(item))) throw error;
    });
    const currencyCode = item.transaction?.money?.currencyCode || item.billItem?.currencyCode;
    const text = getRefundSentence({ currencyCode, intl, refund: answer?.payload?.refund });
    if (text) alertSuccess({ text });
    return item;
  };
  const { submit, isSubmitting } = useConfirmedSubmitWithRefetch({
    getConfirmation: (item: Item) => {
      const isOwn = (item.userRef ?? item.userOwner?.id) === userRef;
      const thresholdPassed = isTooLate(item, getServerTime());
      const text = `${question} ${getRefundText({ ...item, intl, isOwn, thresholdPassed })}`;
      return { title, subject: getSubject(item), text };
    },
    refetch,
    submit: cancelItem,
    onSuccess,
  });
  return { cancel: submit, isCanceling: isSubmitting };
}
