import { path } from '@/data/api/path';
import { post } from '@/data/api/requests';
import { storeCallDone } from '@/data/api/storeCall';
import { billGone } from './billGone';

/** Mails the invoice to its payer once more; nothing in the store changes. */
export const fetchBillResend = storeCallDone({
  request: ({ billId }: { billId: string }) => post(path`/bills/v1.0/${billId}/resend`),
  success: () => undefined,
  refused: billGone,
});
