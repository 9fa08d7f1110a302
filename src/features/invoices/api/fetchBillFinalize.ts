import { path } from '@/data/api/path';
import { postOnce } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_BILL_FINALIZE_SUCCESS } from '@/data/store/actions/bills';
import type { SeenBill } from '../rules/seenBill';
import { billGone } from './billGone';
import { decideOnBill } from './decideOnBill';

interface Issue {
  billId: string;
  seen: SeenBill;
  /** Otherwise the payer's default payment method is charged as well. */
  skipAutoCharge?: boolean;
}

/** Issues a draft as it was seen. */
export const fetchBillFinalize = decideOnBill(
  storeCall({
    request: ({ billId, ...issue }: Issue) => postOnce(path`/bills/v1.0/${billId}/finalize`, issue),
    success: FETCH_BILL_FINALIZE_SUCCESS,
    meta: ({ billId }) => ({ billId }),
    refused: billGone,
  }),
);
