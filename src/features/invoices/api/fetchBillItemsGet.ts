import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_BILL_ITEMS_GET_SUCCESS } from '@/data/store/actions/bills';
import { billGone } from './billGone';

/** An invoice with its lines; there is no call for the invoice alone. */
export const fetchBillItemsGet = storeCall({
  request: ({ billId }: { billId: string }) => get(path`/bills/v1.1/${billId}/items`),
  success: FETCH_BILL_ITEMS_GET_SUCCESS,
  meta: ({ billId }) => ({ billId }),
  refused: billGone,
});
