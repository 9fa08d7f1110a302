import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { postIdempotent } from '@/data/api/requests';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import { FETCH_BILL_PAY_SUCCESS } from '@/data/store/actions/bills';
import { billNotFoundHandler } from './billNotFoundHandler';
import { withBalanceRefetch } from './withBalanceRefetch';

interface BillPayment {
  billId: string;
  /** Id of a saved card. */
  paymentMethodId?: PaymentMethodOption['id'];
  paymentType: string;
}

/** Pays an invoice. For a payment at a gateway, the response contains the `paymentRequest` for its payment page. */
export const fetchBillPay = withBalanceRefetch(
  createApiThunk({
    request: ({ billId, ...payment }: BillPayment) => postIdempotent(path`/bills/v1.0/${billId}/pay`, payment),
    success: FETCH_BILL_PAY_SUCCESS,
    onErrorResponse: billNotFoundHandler,
  }),
  ({ billId }) => billId,
);
