import type { Bill } from '@/data/records/bill';
import type { BillItem } from '@/data/records/billItem';
import type { PaymentRequest } from '@/data/records/paymentRequest';
import { defineAction, defineResponseAction, defineVoidAction, markAsNonIdempotent } from '../defineAction';

type BillResponse = { bill: Bill };
type BillIdMeta = { billId: string };

/** All invoices of a company or member. */
export const FETCH_BILLS_GET_SUCCESS = defineResponseAction<
  { bills: Bill[] },
  { companyId?: string; membershipId?: string | number }
>('FETCH_BILLS_GET_SUCCESS');
export const FETCH_BILL_CREATE_SUCCESS = defineResponseAction<BillResponse>('FETCH_BILL_CREATE_SUCCESS');
export const FETCH_BILL_FINALIZE_SUCCESS = defineResponseAction<BillResponse & { billItems?: BillItem[] }, BillIdMeta>(
  'FETCH_BILL_FINALIZE_SUCCESS',
);
export const FETCH_BILL_PAY_SUCCESS = defineResponseAction<BillResponse & { paymentRequest?: PaymentRequest }>(
  'FETCH_BILL_PAY_SUCCESS',
);
export const FETCH_BILL_CANCEL_PAYMENT_SUCCESS = defineResponseAction<BillResponse>(
  'FETCH_BILL_CANCEL_PAYMENT_SUCCESS',
);
export const FETCH_BILL_VOID_SUCCESS = defineResponseAction<BillResponse>('FETCH_BILL_VOID_SUCCESS');
export const FETCH_BILL_DELETE_SUCCESS = defineVoidAction<BillIdMeta>('FETCH_BILL_DELETE_SUCCESS');
export const BILL_REMOVE = defineAction<{ meta: BillIdMeta }>('BILL_REMOVE');

/** Invoice lines. Changing them also changes the totals of the invoice. */
export const FETCH_BILL_ITEMS_GET_SUCCESS = defineResponseAction<BillResponse & { billItems?: BillItem[] }, BillIdMeta>(
  'FETCH_BILL_ITEMS_GET_SUCCESS',
);
export const FETCH_BILL_ITEM_CREATE_SUCCESS = markAsNonIdempotent(
  defineResponseAction<{ billItem: BillItem }>('FETCH_BILL_ITEM_CREATE_SUCCESS'),
);
export const FETCH_BILL_ITEM_UPDATE_SUCCESS = markAsNonIdempotent(
  defineResponseAction<{ billItem: BillItem }, { billItemOld: BillItem }>('FETCH_BILL_ITEM_UPDATE_SUCCESS'),
);
export const FETCH_BILL_ITEM_DELETE_SUCCESS = markAsNonIdempotent(
  defineVoidAction<{ billItem: BillItem; billItemId: string }>('FETCH_BILL_ITEM_DELETE_SUCCESS'),
);
