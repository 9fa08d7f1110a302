import { EXCEPTION_BILL_NOT_FOUND } from '@/data/api/exceptions';
import { BILL_REMOVE } from '@/data/store/actions/bills';

/** Removes an invoice and its lines from the store if the server responds that it doesn't exist. */
export const billNotFoundHandler = {
  [EXCEPTION_BILL_NOT_FOUND]: ({ billId }: { billId: string }) => BILL_REMOVE({ meta: { billId } }),
};
