import { path } from '@/data/api/path';
import { postOnce } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import { FETCH_BILL_PAY_SUCCESS } from '@/data/store/actions/bills';
import { billGone } from './billGone';
import { withBalance } from './withBalance';

interface BillPayment {
  billId: string;
  /** A saved card. */
  paymentMethodId?: PaymentMethodOption['id'];
  paymentType: string;
}

/** For a payment at a gateway the answer names the `paymentRequest` that the payer goes on with. */
export const fetchBillPay = withBalance(
  storeCall({
    request: ({ billId, ...payment }: BillPayment) => postOnce(path`/bills/v1.0/${billId}/pay`, payment),
    success: FETCH_BILL_PAY_SUCCESS,
    refused: billGone,
  }),
  ({ billId }) => billId,
);
