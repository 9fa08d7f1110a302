import { createVoidApiThunk } from '@/data/api/createApiThunk';
import { path, query } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { FETCH_BILL_DELETE_SUCCESS } from '@/data/store/actions/bills';
import type { ShownBill } from '../rules/shownBill';
import { billNotFoundHandler } from './billNotFoundHandler';
import { createBillThunkWithConflictCheck } from './createBillThunkWithConflictCheck';

/** Only drafts can be deleted. */
export const fetchBillDelete = createBillThunkWithConflictCheck(
  createVoidApiThunk({
    request: ({ billId, seen: { total } }: { billId: string; seen: ShownBill }) =>
      del(path`/bills/v1.1/${billId}` + query({ total })),
    success: ({ billId }) => FETCH_BILL_DELETE_SUCCESS({ meta: { billId } }),
    onErrorResponse: billNotFoundHandler,
  }),
);
