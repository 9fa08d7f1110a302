import { createVoidApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { post } from '@/data/api/requests';
import { removeMissingBill } from './removeMissingBill';

/** Mails the invoice to its payer once more; nothing in the store changes. */
export const fetchBillResend = createVoidApiThunk({
  request: ({ billId }: { billId: string }) => post(path`/bills/v1.0/${billId}/resend`),
  success: () => undefined,
  onErrorResponse: removeMissingBill,
});
