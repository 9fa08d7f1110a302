import { getErrorWithFields } from '@/data/api/apiError';
import { EXCEPTION_CHANGED_MEANWHILE } from '@/data/api/exceptions';
import { applyEdits, type Edits } from '@/data/helpers/edits';
import type { BillItem } from '@/data/records/billItem';
import type { AppDispatch } from '@/data/store/createStore';
import { fetchBillItemsGet } from './fetchBillItemsGet';
import { fetchBillItemUpdate } from './fetchBillItemUpdate';

interface BillItemChange {
  /** As it was when somebody began to change it. */
  billItem: BillItem;
  changes: Edits<BillItem>;
}

/** Changes a line of a draft as it is by then: others may have written on it, or taken it off. */
export const changeBillItem =
  ({ billItem: { billRef: billId, id: billItemId }, changes }: BillItemChange) =>
  async (dispatch: AppDispatch) => {
    const { payload } = await dispatch(fetchBillItemsGet({ billId }));
    const billItemOld = payload.billItems?.find(({ id }) => id === billItemId);
    if (!billItemOld) throw getErrorWithFields({ type: EXCEPTION_CHANGED_MEANWHILE, status: 404 });
    const billItem = { ...billItemOld, ...applyEdits(billItemOld, changes) };
    return dispatch(fetchBillItemUpdate({ billItemId, billItem, billItemOld }));
  };
