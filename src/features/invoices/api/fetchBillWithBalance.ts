import { fetchBillItemsGet } from './fetchBillItemsGet';
import { withBalance } from './withBalance';

/** An invoice as it stands now, with its payer: what is said of a draft depends on them, and they may have paid. */
export const fetchBillWithBalance = withBalance(fetchBillItemsGet, ({ billId }) => billId);
