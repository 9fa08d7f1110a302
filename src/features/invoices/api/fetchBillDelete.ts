import { path, query } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { storeCallDone } from '@/data/api/storeCall';
import { FETCH_BILL_DELETE_SUCCESS } from '@/data/store/actions/bills';
import type { SeenBill } from '../rules/seenBill';
import { billGone } from './billGone';
import { decideOnBill } from './decideOnBill';

/** Only drafts can be deleted. */
export const fetchBillDelete = decideOnBill(
  storeCallDone({
    request: ({ billId, seen: { total } }: { billId: string; seen: SeenBill }) =>
      del(path`/bills/v1.1/${billId}` + query({ total })),
    success: ({ billId }) => FETCH_BILL_DELETE_SUCCESS({ meta: { billId } }),
    refused: billGone,
  }),
);
