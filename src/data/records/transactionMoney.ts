import type { BillItem } from './billItem';
import type { Transaction } from './transaction';
import type { User } from './user';

export type TransactionMoneyType =
  | 'BOOKING_PAYMENT_CARD'
  | 'BOOKING_PAYMENT_CASH'
  | 'INVOICE_PAYMENT_BANK_TRANSFER'
  | 'INVOICE_PAYMENT_CARD'
  | 'TRANSACTION_MONEY_TYPE_CREDITS_PURCHASE_CARD'
  | 'TRANSACTION_MONEY_TYPE_DESK_BOOKING_CARD'
  | 'TRANSACTION_MONEY_TYPE_DESK_BOOKING_EXTERNAL'
  | 'TRANSACTION_MONEY_TYPE_EVENT_USER_CARD'
  | 'TRANSACTION_MONEY_TYPE_PLAN_PURCHASE_CARD'
  | 'TRANSACTION_MONEY_TYPE_REFUND'
  | 'TRANSACTION_MONEY_TYPE_SERVICE_APPLICATION_CARD';

interface Titled {
  title?: string;
}

/** A payment or refund of money. Of the fields for purchased items, only the one that matches `type` is set. */
export interface TransactionMoney
  extends Pick<BillItem, 'creditOption' | 'deskBooking' | 'eventUser' | 'order' | 'roomBooking'> {
  id: string;
  type: TransactionMoneyType;
  status: NonNullable<Transaction['money']>['status'];
  paymentType: string;
  paymentMethodLabel?: string;
  amount: number;
  currency: string;
  date: string;
  /** Set if the payment was refunded. */
  refund?: object;
  /** Error message of the payment provider. */
  errorDescription?: string;
  receiptPdfUrl?: string;
  userCreatedBy?: User;
  membershipRefCreatedBy?: string;
  organizationRef?: string;
  invoice?: Titled;
  plan?: Titled;
}
