import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import type { BillItem } from '@/data/records/billItem';
import { FETCH_BILL_ITEM_UPDATE_SUCCESS } from '@/data/store/actions/bills';
import { withBalanceRefetch } from './withBalanceRefetch';

interface ChangedBillItem {
  billItemId: string;
  billItem: Partial<BillItem>;
  /** The line before the change. The store changes the totals of the invoice by the difference. */
  billItemOld: BillItem;
}

export const fetchBillItemUpdate = withBalanceRefetch(
  createApiThunk({
    request: ({ billItem, billItemId }: ChangedBillItem) => put(path`/bill_items/v1.0/${billItemId}`, { billItem }),
    success: FETCH_BILL_ITEM_UPDATE_SUCCESS,
    meta: ({ billItemOld }) => ({ billItemOld }),
  }),
  ({ billItemOld }) => billItemOld.billRef,
);
