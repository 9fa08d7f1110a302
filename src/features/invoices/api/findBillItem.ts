import { createListSearch, type OneTimeRequest } from '@/data/api/findCreatedRecord';
import { isConsistentWith, isEquivalent } from '@/data/comparison/equivalence';
import type { BillItem } from '@/data/records/billItem';
import { fetchBillWithBalance } from './fetchBillWithBalance';

export type RequestedBillItem = Partial<BillItem> & Pick<BillItem, 'billRef'>;

/** Describes requests that add a line to a draft invoice, so that `useSubmitOnce` can search for their results. */
export const createBillItemRequestDefinition = (
  billId: string,
): OneTimeRequest<RequestedBillItem, Partial<BillItem>> => ({
  subject: `/bill_items/${billId}`,
  find: findBillItem,
  describe: ({ description }) => description,
});

/** Finds the line created by a request whose response was lost. */
export const findBillItem = createListSearch<RequestedBillItem, BillItem>(
  ({ billRef: billId }) =>
    async (dispatch) =>
      (await dispatch(fetchBillWithBalance({ billId }))).payload.billItems,
  ({ amount, description, quantity, taxRate }, sent) =>
    isEquivalent(description, sent.description) &&
    isConsistentWith(amount, sent.amount) &&
    isConsistentWith(quantity, sent.quantity) &&
    isConsistentWith(taxRate, sent.taxRate),
);
