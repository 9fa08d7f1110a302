import { fetchAmong, storeChange } from '@/data/api/storeChange';
import { fetchBillItemsGet } from './fetchBillItemsGet';
import { fetchBillItemUpdate } from './fetchBillItemUpdate';

const fetchBillItem = fetchAmong('billItem', fetchBillItemsGet, ({ payload }) => payload.billItems);

/** Changes a line of a draft. */
export const changeBillItem = storeChange(
  'billItem',
  fetchBillItem,
  ({ id, billItem, current }) => fetchBillItemUpdate({ billItemId: id, billItem, billItemOld: current }),
  { isFor: { amount: ['description', 'quantity'], quantity: ['amount'] } },
);
