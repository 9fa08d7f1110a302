import { fetchBillItemsGet } from './fetchBillItemsGet';
import { withBalanceRefetch } from './withBalanceRefetch';

/** Fetches an invoice with its payer: the notes on a draft depend on the payer, whose balance may have changed. */
export const fetchBillWithBalance = withBalanceRefetch(fetchBillItemsGet, ({ billId }) => billId);
