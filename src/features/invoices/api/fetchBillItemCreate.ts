import { postOnce } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { BillItem } from '@/data/records/billItem';
import type { Intention } from '@/data/records/intention';
import { FETCH_BILL_ITEM_CREATE_SUCCESS } from '@/data/store/actions/bills';
import { withBalance } from './withBalance';

export const fetchBillItemCreate = withBalance(
  storeCall({
    request: ({ billItem, intention }: { billItem: Partial<BillItem>; intention: Intention }) =>
      postOnce('/bill_items/v1.0', { billItem }, intention),
    success: FETCH_BILL_ITEM_CREATE_SUCCESS,
  }),
  ({ billItem }) => billItem.billRef,
);
