import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { postIdempotent } from '@/data/api/requests';
import { FETCH_BILL_FINALIZE_SUCCESS } from '@/data/store/actions/bills';
import type { ShownBill } from '../rules/shownBill';
import { billNotFoundHandler } from './billNotFoundHandler';
import { createBillThunkWithConflictCheck } from './createBillThunkWithConflictCheck';

interface IssueBillArgs {
  billId: string;
  seen: ShownBill;
  /** Whether to issue the invoice without charging the payer's default payment method. */
  skipAutoCharge?: boolean;
}

/** Issues a draft invoice, unless it has changed since it was shown. */
export const fetchBillFinalize = createBillThunkWithConflictCheck(
  createApiThunk({
    request: ({ billId, ...issue }: IssueBillArgs) => postIdempotent(path`/bills/v1.0/${billId}/finalize`, issue),
    success: FETCH_BILL_FINALIZE_SUCCESS,
    meta: ({ billId }) => ({ billId }),
    onErrorResponse: billNotFoundHandler,
  }),
);
