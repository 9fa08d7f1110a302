import { findSentIn, type SentOnce } from '@/data/api/findSent';
import { isSame, isTold } from '@/data/helpers/sameness';
import type { BillItem } from '@/data/records/billItem';
import { fetchBillWithBalance } from './fetchBillWithBalance';

export type SentBillItem = Partial<BillItem> & Pick<BillItem, 'billRef'>;

/** The lines that somebody writes on a draft. */
export const getBillItemsOf = (billId: string): SentOnce<SentBillItem, Partial<BillItem>> => ({
  subject: `/bill_items/${billId}`,
  find: findBillItem,
  describe: ({ description }) => description,
});

/** The line that was sent. */
export const findBillItem = findSentIn<SentBillItem, BillItem>(
  ({ billRef: billId }) =>
    async (dispatch) =>
      (await dispatch(fetchBillWithBalance({ billId }))).payload.billItems,
  ({ amount, description, quantity, taxRate }, sent) =>
    isSame(description, sent.description) &&
    isTold(amount, sent.amount) &&
    isTold(quantity, sent.quantity) &&
    isTold(taxRate, sent.taxRate),
);
