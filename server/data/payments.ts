import { BILL_ITEM_TYPE_CUSTOM, type BillItem } from '@/data/records/billItem';
import {
  PAYMENT_TYPE_CREDITS_PERSONAL,
  PAYMENT_TYPE_DAY_PASSES_PERSONAL,
  PAYMENT_TYPE_FREE,
  PAYMENT_TYPE_USER_BILL,
} from '@/data/records/paymentType';
import type { Transaction } from '@/data/records/transaction';

interface Payment {
  paymentType: string;
  transaction?: Transaction;
  billItem?: BillItem;
}

export const free: Payment = { paymentType: PAYMENT_TYPE_FREE };

export const createCreditsPayment = (amount: number): Payment => ({
  paymentType: PAYMENT_TYPE_CREDITS_PERSONAL,
  transaction: { credits: { amount: -amount } },
});

export const createDayPassesPayment = (amount: number): Payment => ({
  paymentType: PAYMENT_TYPE_DAY_PASSES_PERSONAL,
  transaction: { dayPasses: { amount: -amount } },
});

/** A card payment at Harbor Pier's gateway, which supports automatic refunds. */
export const createCardPayment = (amount: number): Payment => ({
  paymentType: 'PAYMENT_TYPE_STRIPE_CARD',
  transaction: {
    money: {
      amount,
      currencyCode: 'EUR',
      status: 'APPROVED',
      paymentType: 'STRIPE_PAYMENT_TYPE',
      paymentMethodLabel: 'Visa •••• 4242',
    },
  },
});

export const createInvoicePayment = (grossAmount: number, currencyCode = 'EUR'): Payment => ({
  paymentType: PAYMENT_TYPE_USER_BILL,
  billItem: { id: 'bill-item-1', billRef: 'bill-1', type: BILL_ITEM_TYPE_CUSTOM, grossAmount, currencyCode },
});
