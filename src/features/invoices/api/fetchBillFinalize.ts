import { path } from '@/data/api/path';
import { post } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_BILL_FINALIZE_SUCCESS } from '@/data/store/actions/bills';
import { billGone } from './billGone';
import { withBalance } from './withBalance';

interface Issue {
  billId: string;
  /** Otherwise the payer's default payment method is charged as well. */
  skipAutoCharge?: boolean;
}

/** Issues a draft. */
export const fetchBillFinalize = withBalance(
  storeCall({
    request: ({ billId, skipAutoCharge }: Issue) => post(path`/bills/v1.0/${billId}/finalize`, { skipAutoCharge }),
    success: FETCH_BILL_FINALIZE_SUCCESS,
    meta: ({ billId }) => ({ billId }),
    refused: billGone,
  }),
  ({ billId }) => billId,
);
