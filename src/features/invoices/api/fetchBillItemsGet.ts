import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import { FETCH_BILL_ITEMS_GET_SUCCESS } from '@/data/store/actions/bills';
import { billNotFoundHandler } from './billNotFoundHandler';

/** Fetches an invoice with its lines. The API has no endpoint for the invoice alone. */
export const fetchBillItemsGet = createApiThunk({
  request: ({ billId }: { billId: string }) => get(path`/bills/v1.1/${billId}/items`),
  success: FETCH_BILL_ITEMS_GET_SUCCESS,
  meta: ({ billId }) => ({ billId }),
  onErrorResponse: billNotFoundHandler,
});
