import type { Bill } from '@/data/records/bill';
import type { BillItem } from '@/data/records/billItem';
import type { PaymentRequest } from '@/data/records/paymentRequest';
import { counted, defineAction, defineAnswer, defineDone } from '../defineAction';

type Answer = { bill: Bill };
type OfBill = { billId: string };

/** All invoices of a company or of a member. */
export const FETCH_BILLS_GET_SUCCESS = defineAnswer<
  { bills: Bill[] },
  { companyId?: string; membershipId?: string | number }
>('FETCH_BILLS_GET_SUCCESS');
export const FETCH_BILL_CREATE_SUCCESS = defineAnswer<Answer>('FETCH_BILL_CREATE_SUCCESS');
export const FETCH_BILL_FINALIZE_SUCCESS = defineAnswer<Answer & { billItems?: BillItem[] }, OfBill>(
  'FETCH_BILL_FINALIZE_SUCCESS',
);
export const FETCH_BILL_PAY_SUCCESS = defineAnswer<Answer & { paymentRequest?: PaymentRequest }>(
  'FETCH_BILL_PAY_SUCCESS',
);
export const FETCH_BILL_CANCEL_PAYMENT_SUCCESS = defineAnswer<Answer>('FETCH_BILL_CANCEL_PAYMENT_SUCCESS');
export const FETCH_BILL_VOID_SUCCESS = defineAnswer<Answer>('FETCH_BILL_VOID_SUCCESS');
export const FETCH_BILL_DELETE_SUCCESS = defineDone<OfBill>('FETCH_BILL_DELETE_SUCCESS');
export const BILL_REMOVE = defineAction<{ meta: OfBill }>('BILL_REMOVE');

/** The lines of an invoice. Their changes also change the invoice's totals. */
export const FETCH_BILL_ITEMS_GET_SUCCESS = defineAnswer<Answer & { billItems?: BillItem[] }, OfBill>(
  'FETCH_BILL_ITEMS_GET_SUCCESS',
);
export const FETCH_BILL_ITEM_CREATE_SUCCESS = counted(
  defineAnswer<{ billItem: BillItem }>('FETCH_BILL_ITEM_CREATE_SUCCESS'),
);
export const FETCH_BILL_ITEM_UPDATE_SUCCESS = counted(
  defineAnswer<{ billItem: BillItem }, { billItemOld: BillItem }>('FETCH_BILL_ITEM_UPDATE_SUCCESS'),
);
export const FETCH_BILL_ITEM_DELETE_SUCCESS = counted(
  defineDone<{ billItem: BillItem; billItemId: string }>('FETCH_BILL_ITEM_DELETE_SUCCESS'),
);
