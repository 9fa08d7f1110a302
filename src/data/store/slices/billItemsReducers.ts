import type { BillItem } from '@/data/records/billItem';
import {
  BILL_REMOVE,
  FETCH_BILL_DELETE_SUCCESS,
  FETCH_BILL_FINALIZE_SUCCESS,
  FETCH_BILL_ITEM_CREATE_SUCCESS,
  FETCH_BILL_ITEM_DELETE_SUCCESS,
  FETCH_BILL_ITEM_UPDATE_SUCCESS,
  FETCH_BILL_ITEMS_GET_SUCCESS,
} from '../actions/bills';
import { defineListSlice } from '../defineListSlice';
import { addItems, filterItems, itemUpdateIfNotDeepEqualReducer, removeItem } from '../lists';

export const billItemsReducers = defineListSlice<{ billItems: BillItem[] }>('billItems', (on) => {
  on([FETCH_BILL_FINALIZE_SUCCESS, FETCH_BILL_ITEMS_GET_SUCCESS], (billItems, { meta, payload }) =>
    payload.billItems ? addItems(billItems, payload.billItems, ({ billRef }) => billRef !== meta.billId) : billItems,
  );
  on([FETCH_BILL_ITEM_CREATE_SUCCESS, FETCH_BILL_ITEM_UPDATE_SUCCESS], (billItems, { payload }) =>
    itemUpdateIfNotDeepEqualReducer(billItems, payload.billItem),
  );
  on(FETCH_BILL_ITEM_DELETE_SUCCESS, (billItems, { meta }) => removeItem(billItems, meta.billItemId));
  on([BILL_REMOVE, FETCH_BILL_DELETE_SUCCESS], (billItems, { meta }) =>
    filterItems(billItems, ({ billRef }) => billRef !== meta.billId),
  );
});
