import { createApiThunk } from '@/data/api/createApiThunk';
import { postIdempotent } from '@/data/api/requests';
import type { BillItem } from '@/data/records/billItem';
import type { UnconfirmedRequest } from '@/data/records/unconfirmedRequest';
import { FETCH_BILL_ITEM_CREATE_SUCCESS } from '@/data/store/actions/bills';
import { withBalanceRefetch } from './withBalanceRefetch';

export const fetchBillItemCreate = withBalanceRefetch(
  createApiThunk({
    request: ({
      billItem,
      unconfirmedRequest,
    }: {
      billItem: Partial<BillItem>;
      unconfirmedRequest: UnconfirmedRequest;
    }) => postIdempotent('/bill_items/v1.0', { billItem }, unconfirmedRequest),
    success: FETCH_BILL_ITEM_CREATE_SUCCESS,
  }),
  ({ billItem }) => billItem.billRef,
);
