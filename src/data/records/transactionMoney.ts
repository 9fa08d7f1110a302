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

/** A payment or refund of money in a history. What it paid for is the record that its type names. */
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
  /** There once money was given back. */
  refund?: object;
  /** In the words of the payment provider. */
  errorDescription?: string;
  receiptPdfUrl?: string;
  userCreatedBy?: User;
  membershipRefCreatedBy?: string;
  organizationRef?: string;
  invoice?: Titled;
  plan?: Titled;
}
