import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { storeCallDone } from '@/data/api/storeCall';
import { FETCH_BILL_DELETE_SUCCESS } from '@/data/store/actions/bills';
import { billGone } from './billGone';
import { withBalance } from './withBalance';

/** Only drafts can be deleted. */
export const fetchBillDelete = withBalance(
  storeCallDone({
    request: ({ billId }: { billId: string }) => del(path`/bills/v1.1/${billId}`),
    success: ({ billId }) => FETCH_BILL_DELETE_SUCCESS({ meta: { billId } }),
    refused: billGone,
  }),
  ({ billId }) => billId,
);
