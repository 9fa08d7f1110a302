import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import { FETCH_BILL_VOID_SUCCESS } from '@/data/store/actions/bills';
import { billNotFoundHandler } from './billNotFoundHandler';
import { withBalanceRefetch } from './withBalanceRefetch';

export const fetchBillVoid = withBalanceRefetch(
  createApiThunk({
    request: ({ billId }: { billId: string }) => put(path`/bills/v1.1/${billId}/void`),
    success: FETCH_BILL_VOID_SUCCESS,
    onErrorResponse: billNotFoundHandler,
  }),
  ({ billId }) => billId,
);
