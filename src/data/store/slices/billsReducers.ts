import { roundSum } from '@/data/money/prices';
import type { Bill } from '@/data/records/bill';
import {
  BILL_REMOVE,
  FETCH_BILL_CANCEL_PAYMENT_SUCCESS,
  FETCH_BILL_CREATE_SUCCESS,
  FETCH_BILL_DELETE_SUCCESS,
  FETCH_BILL_FINALIZE_SUCCESS,
  FETCH_BILL_ITEM_CREATE_SUCCESS,
  FETCH_BILL_ITEM_DELETE_SUCCESS,
  FETCH_BILL_ITEM_UPDATE_SUCCESS,
  FETCH_BILL_ITEMS_GET_SUCCESS,
  FETCH_BILL_PAY_SUCCESS,
  FETCH_BILL_VOID_SUCCESS,
  FETCH_BILLS_GET_SUCCESS,
} from '../actions/bills';
import { defineListSlice } from '../defineListSlice';
import { addItems, itemUpdateIfNotDeepEqualReducer, removeItem, updateItem } from '../lists';

export const billsReducers = defineListSlice<{ bills: Bill[] }>('bills', (on) => {
  on(FETCH_BILLS_GET_SUCCESS, (bills, { meta: { companyId, membershipId }, payload }) =>
    addItems(bills, payload.bills, ({ companyRef, membershipRef }) =>
      companyId ? companyRef !== companyId : !membershipId || String(membershipRef) !== String(membershipId),
    ),
  );
  on(
    [
      FETCH_BILL_CANCEL_PAYMENT_SUCCESS,
      FETCH_BILL_CREATE_SUCCESS,
      FETCH_BILL_FINALIZE_SUCCESS,
      FETCH_BILL_ITEMS_GET_SUCCESS,
      FETCH_BILL_PAY_SUCCESS,
      FETCH_BILL_VOID_SUCCESS,
    ],
    (bills, { payload }) => itemUpdateIfNotDeepEqualReducer(bills, payload.bill),
  );
  on([BILL_REMOVE, FETCH_BILL_DELETE_SUCCESS], (bills, { meta }) => removeItem(bills, meta.billId));

  on(FETCH_BILL_ITEM_CREATE_SUCCESS, (bills, { payload: { billItem } }) =>
    updateBillTotal(bills, billItem.billRef, (total) => total + billItem.grossAmount),
  );
  on(FETCH_BILL_ITEM_UPDATE_SUCCESS, (bills, { meta: { billItemOld }, payload: { billItem } }) =>
    updateBillTotal(bills, billItem.billRef, (total) => total - billItemOld.grossAmount + billItem.grossAmount),
  );
  on(FETCH_BILL_ITEM_DELETE_SUCCESS, (bills, { meta: { billItem } }) =>
    updateBillTotal(bills, billItem.billRef, (total) => total - billItem.grossAmount),
  );
});

/** Updates the totals of an invoice after its lines have changed, without refetching it. */
const updateBillTotal = (bills: Bill[], billId: string, change: (total: number) => number) =>
  updateItem(bills, billId, (bill) => ({
    ...bill,
    amount: roundSum(change(bill.amount)),
    amountWithUpcomingItems: roundSum(change(bill.amountWithUpcomingItems)),
  }));
