import { paymentTypeIsExternal } from '@/data/money/paymentTypes';
import type { Goods } from '@/data/records/goods';
import type { Transaction } from '@/data/records/transaction';
import type { TransactionCreditsType } from '@/data/records/transactionCredits';
import type { TransactionDayPassesType } from '@/data/records/transactionDayPasses';
import type { TransactionMoneyType } from '@/data/records/transactionMoney';
import { findOrganization } from '../access';
import type { StoredTransaction } from '../areas/transactions/data';
import type { Data } from '../data/data';
import { createId } from '../secrets';
import { findBalanceOwner, isCompanyPaying } from './payers';

/* Payment histories of users and companies, including refunds. */

interface PaymentAndRefundType<Type> {
  spent: Type;
  returned?: Type;
}

/** Types of payments and refunds in the histories, by payment method. */
interface GoodsTransactionTypes {
  card: TransactionMoneyType;
  external?: TransactionMoneyType;
  credits?: PaymentAndRefundType<TransactionCreditsType>;
  dayPasses?: PaymentAndRefundType<TransactionDayPassesType>;
}

const transactionTypes: Record<Goods, GoodsTransactionTypes> = {
  RoomBooking: {
    card: 'BOOKING_PAYMENT_CARD',
    external: 'BOOKING_PAYMENT_CASH',
    credits: { spent: 'TRANSACTION_CREDITS_TYPE_BOOKING', returned: 'TRANSACTION_CREDITS_TYPE_BOOKING_REFUND' },
  },
  DeskBooking: {
    card: 'TRANSACTION_MONEY_TYPE_DESK_BOOKING_CARD',
    external: 'TRANSACTION_MONEY_TYPE_DESK_BOOKING_EXTERNAL',
    credits: {
      spent: 'TRANSACTION_CREDITS_TYPE_DESK_BOOKING',
      returned: 'TRANSACTION_CREDITS_TYPE_DESK_BOOKING_REFUND',
    },
    dayPasses: {
      spent: 'TRANSACTION_DAY_PASSES_TYPE_DESK_BOOKING',
      returned: 'TRANSACTION_DAY_PASSES_TYPE_DESK_BOOKING_REFUND',
    },
  },
  Event: {
    card: 'TRANSACTION_MONEY_TYPE_EVENT_USER_CARD',
    credits: { spent: 'TRANSACTION_CREDITS_TYPE_EVENT_USER', returned: 'TRANSACTION_CREDITS_TYPE_EVENT_USER_REFUND' },
  },
  Service: {
    card: 'TRANSACTION_MONEY_TYPE_SERVICE_APPLICATION_CARD',
    credits: { spent: 'TRANSACTION_CREDITS_TYPE_SERVICE_APPLICATION' },
  },
  Credits: { card: 'TRANSACTION_MONEY_TYPE_CREDITS_PURCHASE_CARD' },
  Plan: { card: 'TRANSACTION_MONEY_TYPE_PLAN_PURCHASE_CARD' },
  Invoice: { card: 'INVOICE_PAYMENT_CARD', external: 'INVOICE_PAYMENT_BANK_TRANSFER' },
};

interface RecordedPayment {
  paymentType: string;
  transaction?: Transaction;
  organizationRef: string;
  /** The payer, unless `companyRef` is set. */
  userRef?: string;
  /** The company, if it is the payer. */
  companyRef?: string;
  /** Absent for automatic payments. */
  createdByRef?: string;
  goods: Goods;
  itemRef: string;
  /** The original payment, if this is a refund. */
  refunded?: Transaction['money'];
  /** The current time by default. */
  date?: string;
}

/** Adds a payment or refund to the histories of money, credits and day passes. */
export function recordPayment(
  data: Data,
  { transaction = {}, paymentType, refunded, date = new Date().toISOString(), ...paid }: RecordedPayment,
) {
  const { credits, dayPasses, money } = transaction;
  const { goods, organizationRef, userRef } = paid;
  const entry: StoredTransaction = { id: createId(), ...paid, date };

  if (money) {
    const isRefund = money.amount < 0;
    const { card, external = card } = transactionTypes[goods];
    const type = paymentTypeIsExternal(paymentType) ? external : card;
    const earlier = data.transactionsMoney.find((each) => each.money === refunded);
    if (earlier) {
      earlier.refund = {};
      // If the buyer paid with a company's card, the company gets the refund.
      entry.companyRef = earlier.companyRef;
    }
    const { billingAddress, timezoneId, title } = findOrganization({ data }, organizationRef);
    data.transactionsMoney.push({
      ...entry,
      type: isRefund ? 'TRANSACTION_MONEY_TYPE_REFUND' : type,
      money,
      seller: { billingAddress, timezoneId, title },
    });
  }

  if (!userRef) return;
  const payer = findBalanceOwner(data, { organizationRef, userRef, paymentType, transaction });
  if (!payer) return;
  // The balance may belong to another location than the purchase.
  const ofPayer = {
    ...entry,
    organizationRef: payer.organizationRef,
    companyRef: getPayingCompanyRef(paymentType, payer),
  };
  const ofGoods = transactionTypes[goods];
  // Skip bookings that were moved without a change of price.
  if (credits?.amount && ofGoods.credits) {
    const { spent, returned = spent } = ofGoods.credits;
    data.transactionsCredits.push({ ...ofPayer, type: credits.amount < 0 ? spent : returned, amount: credits.amount });
  }
  if (dayPasses && ofGoods.dayPasses) {
    const { spent, returned = spent } = ofGoods.dayPasses;
    const { amount } = dayPasses;
    data.transactionsDayPasses.push({ ...ofPayer, type: amount < 0 ? spent : returned, amount });
  }
}

const getPayingCompanyRef = (paymentType: string, { id }: { id: number | string }) =>
  isCompanyPaying(paymentType) ? String(id) : undefined;
