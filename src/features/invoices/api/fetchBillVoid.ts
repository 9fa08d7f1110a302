import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_BILL_VOID_SUCCESS } from '@/data/store/actions/bills';
import { billGone } from './billGone';
import { withBalance } from './withBalance';

export const fetchBillVoid = withBalance(
  storeCall({
    request: ({ billId }: { billId: string }) => put(path`/bills/v1.1/${billId}/void`),
    success: FETCH_BILL_VOID_SUCCESS,
    refused: billGone,
  }),
  ({ billId }) => billId,
);
