import { createVoidApiThunk } from '@/data/api/createApiThunk';
import { createThunkWithConflictCheck, throwIfChanged } from '@/data/api/createThunkWithConflictCheck';
import { path, query } from '@/data/api/path';
import { del } from '@/data/api/requests';
import type { BillItem } from '@/data/records/billItem';
import { FETCH_BILL_ITEM_DELETE_SUCCESS } from '@/data/store/actions/bills';
import { fetchBillItemsGet } from './fetchBillItemsGet';
import { withBalanceRefetch } from './withBalanceRefetch';

/** The line as shown to the user. The store subtracts its amount from the totals of the invoice. */
interface DeleteBillItemArgs {
  billItem: BillItem;
}

const deleteBillItemThunk = withBalanceRefetch(
  createVoidApiThunk({
    request: ({ billItem: { grossAmount, id } }: DeleteBillItemArgs) =>
      del(path`/bill_items/v1.0/${id}` + query({ grossAmount })),
    success: ({ billItem }) => FETCH_BILL_ITEM_DELETE_SUCCESS({ meta: { billItem, billItemId: billItem.id } }),
  }),
  ({ billItem }) => billItem.billRef,
);

export const fetchBillItemDelete = createThunkWithConflictCheck(
  ({ billItem }: DeleteBillItemArgs) => fetchBillItemsGet({ billId: billItem.billRef }),
  ({ billItem: { description, grossAmount, id } }, { payload }) =>
    throwIfChanged({ id, description, grossAmount }, payload.billItems?.find((line) => line.id === id) ?? {}),
  deleteBillItemThunk,
);
