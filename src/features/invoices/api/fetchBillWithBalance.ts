import { fetchBillItemsGet } from './fetchBillItemsGet';
import { withBalanceRefetch } from './withBalanceRefetch';

/** An invoice as it stands now, with its payer: what is said of a draft depends on them, and they may have paid. */
export const fetchBillWithBalance = withBalanceRefetch(fetchBillItemsGet, ({ billId }) => billId);
