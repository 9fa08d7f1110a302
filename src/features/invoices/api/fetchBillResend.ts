import { createVoidApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { post } from '@/data/api/requests';
import { billNotFoundHandler } from './billNotFoundHandler';

/** Emails an invoice to its payer again. The store doesn't change. */
export const fetchBillResend = createVoidApiThunk({
  request: ({ billId }: { billId: string }) => post(path`/bills/v1.0/${billId}/resend`),
  success: () => undefined,
  onErrorResponse: billNotFoundHandler,
});
