import { post } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { BillItem } from '@/data/records/billItem';
import { FETCH_BILL_ITEM_CREATE_SUCCESS } from '@/data/store/actions/bills';
import { withBalance } from './withBalance';

export const fetchBillItemCreate = withBalance(
  storeCall({
    request: ({ billItem }: { billItem: Partial<BillItem> }) => post('/bill_items/v1.0', { billItem }),
    success: FETCH_BILL_ITEM_CREATE_SUCCESS,
  }),
  ({ billItem }) => billItem.billRef,
);
