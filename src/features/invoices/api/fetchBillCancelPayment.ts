import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { post } from '@/data/api/requests';
import { FETCH_BILL_CANCEL_PAYMENT_SUCCESS } from '@/data/store/actions/bills';
import { billNotFoundHandler } from './billNotFoundHandler';

/** Cancels a pending payment at a gateway. */
export const fetchBillCancelPayment = createApiThunk({
  request: ({ billId }: { billId: string }) => post(path`/bills/v1.0/${billId}/cancel_payment`),
  success: FETCH_BILL_CANCEL_PAYMENT_SUCCESS,
  onErrorResponse: billNotFoundHandler,
});
