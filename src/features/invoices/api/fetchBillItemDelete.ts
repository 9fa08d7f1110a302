import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { storeCallDone } from '@/data/api/storeCall';
import type { BillItem } from '@/data/records/billItem';
import { FETCH_BILL_ITEM_DELETE_SUCCESS } from '@/data/store/actions/bills';
import { withBalance } from './withBalance';

/** Takes the line itself too: the invoice's totals lose its amount. */
export const fetchBillItemDelete = withBalance(
  storeCallDone({
    request: ({ billItemId }: { billItem: BillItem; billItemId: string }) => del(path`/bill_items/v1.0/${billItemId}`),
    success: ({ billItem, billItemId }) => FETCH_BILL_ITEM_DELETE_SUCCESS({ meta: { billItem, billItemId } }),
  }),
  ({ billItem }) => billItem.billRef,
);
