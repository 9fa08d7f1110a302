import { path, query } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { storeCallDone } from '@/data/api/storeCall';
import { checkSeen, storeDecision } from '@/data/api/storeDecision';
import type { BillItem } from '@/data/records/billItem';
import { FETCH_BILL_ITEM_DELETE_SUCCESS } from '@/data/store/actions/bills';
import { fetchBillItemsGet } from './fetchBillItemsGet';
import { withBalance } from './withBalance';

/** The line as it was seen: the invoice's totals lose its amount. */
interface Deletion {
  billItem: BillItem;
}

const deletion = withBalance(
  storeCallDone({
    request: ({ billItem: { grossAmount, id } }: Deletion) =>
      del(path`/bill_items/v1.0/${id}` + query({ grossAmount })),
    success: ({ billItem }) => FETCH_BILL_ITEM_DELETE_SUCCESS({ meta: { billItem, billItemId: billItem.id } }),
  }),
  ({ billItem }) => billItem.billRef,
);

export const fetchBillItemDelete = storeDecision(
  ({ billItem }: Deletion) => fetchBillItemsGet({ billId: billItem.billRef }),
  ({ billItem: { description, grossAmount, id } }, { payload }) =>
    checkSeen({ id, description, grossAmount }, payload.billItems?.find((line) => line.id === id) ?? {}),
  deletion,
);
