import { fetchBillItemsGet } from './fetchBillItemsGet';
import { withBalance } from './withBalance';

/** For when an invoice was paid elsewhere, such as on the page of a gateway. */
export const fetchBillWithBalance = withBalance(fetchBillItemsGet, ({ billId }) => billId);
