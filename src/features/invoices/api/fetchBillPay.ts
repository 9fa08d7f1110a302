import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { postIdempotent } from '@/data/api/requests';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import { FETCH_BILL_PAY_SUCCESS } from '@/data/store/actions/bills';
import { removeMissingBill } from './removeMissingBill';
import { withBalanceRefetch } from './withBalanceRefetch';

interface BillPayment {
  billId: string;
  /** A saved card. */
  paymentMethodId?: PaymentMethodOption['id'];
  paymentType: string;
}

/** For a payment at a gateway the answer names the `paymentRequest` that the payer goes on with. */
export const fetchBillPay = withBalanceRefetch(
  createApiThunk({
    request: ({ billId, ...payment }: BillPayment) => postIdempotent(path`/bills/v1.0/${billId}/pay`, payment),
    success: FETCH_BILL_PAY_SUCCESS,
    onErrorResponse: removeMissingBill,
  }),
  ({ billId }) => billId,
);
