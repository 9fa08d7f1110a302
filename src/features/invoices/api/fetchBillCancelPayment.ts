import { path } from '@/data/api/path';
import { post } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_BILL_CANCEL_PAYMENT_SUCCESS } from '@/data/store/actions/bills';
import { billGone } from './billGone';

/** Gives up a payment that was begun at a gateway. */
export const fetchBillCancelPayment = storeCall({
  request: ({ billId }: { billId: string }) => post(path`/bills/v1.0/${billId}/cancel_payment`),
  success: FETCH_BILL_CANCEL_PAYMENT_SUCCESS,
  refused: billGone,
});
