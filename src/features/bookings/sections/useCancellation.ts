import { useIntl } from 'react-intl';
import { isNotFoundError, isOutcomeUnknown } from '@/data/api/apiError';
import { getServerTime } from '@/data/api/serverClock';
import { alertSuccess } from '@/data/errors/errors';
import { useConfirmedSubmitWithRefetch } from '@/data/hooks/useConfirmedSubmitWithRefetch';
import type { BillItem } from '@/data/records/billItem';
import type { Refund } from '@/data/records/refund';
import type { Transaction } from '@/data/records/transaction';
import type { User } from '@/data/records/user';
import { useSelectorUserRef } from '@/data/selectors/user';
import { describeRefund } from '../rules/describeRefund';
import { getRefundText } from '../rules/refunds';

interface CancellableRecord {
  billItem?: BillItem;
  deleteDate?: string | null;
  paymentType?: string;
  transaction?: Transaction;
  /** The owner: bookings contain `userOwner`, tickets `userRef`. */
  userOwner?: User;
  userRef?: string;
}

export interface CancellationOptions<Item extends CancellableRecord> {
  title: string;
  confirmationText: string;
  /** Returns the name of the booked item for the confirmation. */
  getSubject: (item: Item) => string | undefined;
  /** Whether the payment is no longer refunded. */
  isTooLate: (item: Item, now: number) => boolean;
  refetch: (item: Item) => Promise<Item>;
  request: (item: Item) => Promise<{ payload?: { refund?: Refund } }>;
  onSuccess?: (item: Item) => void;
}

/**
 * Cancels a booking or ticket after a confirmation, which says whether the payment will be refunded. Afterwards, shows
 * the refund.
 */
export function useCancellation<Item extends CancellableRecord>({
  title,
  confirmationText,
  getSubject,
  isTooLate,
  refetch,
  request,
  onSuccess,
}: CancellationOptions<Item>) {
  const intl = useIntl();
  const userRef = useSelectorUserRef();

  /** Whether a record is cancelled. The server may have deleted it, so an error 404 means yes. */
  const isCanceled = (item: Item) => refetch(item).then(({ deleteDate }) => Boolean(deleteDate), isNotFoundError);
  const cancelItem = async (item: Item) => {
    const response = await request(item).catch(async (error) => {
      if (!isOutcomeUnknown(error) || !(await isCanceled(item))) throw error;
    });
    const currencyCode = item.transaction?.money?.currencyCode || item.billItem?.currencyCode;
    const text = describeRefund({ currencyCode, intl, refund: response?.payload?.refund });
    if (text) alertSuccess({ text });
    return item;
  };
  const { submit, isSubmitting } = useConfirmedSubmitWithRefetch({
    getConfirmation: (item: Item) => {
      const isOwn = (item.userRef ?? item.userOwner?.id) === userRef;
      const thresholdPassed = isTooLate(item, getServerTime());
      const text = `${confirmationText} ${getRefundText({ ...item, intl, isOwn, thresholdPassed })}`;
      return { title, subject: getSubject(item), text };
    },
    refetch,
    submit: cancelItem,
    onSuccess,
  });
  return { cancel: submit, isCanceling: isSubmitting };
}
