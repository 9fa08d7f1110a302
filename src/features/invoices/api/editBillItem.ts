import { createEditThunk, createListItemFetcher } from '@/data/api/createEditThunk';
import { fetchBillItemsGet } from './fetchBillItemsGet';
import { fetchBillItemUpdate } from './fetchBillItemUpdate';

const fetchBillItem = createListItemFetcher('billItem', fetchBillItemsGet, ({ payload }) => payload.billItems);

/** Edits a line of a draft invoice. */
export const editBillItem = createEditThunk(
  'billItem',
  fetchBillItem,
  ({ id, billItem, current }) => fetchBillItemUpdate({ billItemId: id, billItem, billItemOld: current }),
  { dependsOn: { amount: ['description', 'quantity'], quantity: ['amount'] } },
);
