import { EXCEPTION_BILL_NOT_FOUND } from '@/data/api/exceptions';
import { BILL_REMOVE } from '@/data/store/actions/bills';

/** An invoice that the server no longer knows leaves the store, with its lines. */
export const removeMissingBill = {
  [EXCEPTION_BILL_NOT_FOUND]: ({ billId }: { billId: string }) => BILL_REMOVE({ meta: { billId } }),
};
