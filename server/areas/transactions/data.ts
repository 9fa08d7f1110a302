import { HOUR } from '@/data/dates/durations';
import type { Goods } from '@/data/records/goods';
import type { Transaction } from '@/data/records/transaction';
import type { TransactionCredits, TransactionCreditsType } from '@/data/records/transactionCredits';
import type { TransactionDayPasses, TransactionDayPassesType } from '@/data/records/transactionDayPasses';
import type { TransactionMoney } from '@/data/records/transactionMoney';
import type { Owner } from '../../data/data';
import { pickCyclically } from '../../data/lists';
import { getUserRef } from '../../data/people';
import type { Seller } from '../../money/pdfTexts';

/** A transaction of credits, day passes or money. Refers to users and purchased items by id. */
export interface StoredTransaction extends Owner {
  id: string;
  date: string;
  /** Undefined for automatic transactions. */
  createdByRef?: string;
  /** Kind of the purchased item. */
  goods?: Goods;
  itemRef?: string;
}

export interface StoredCreditsTransaction
  extends StoredTransaction,
    Pick<TransactionCredits, 'type' | 'amount' | 'description' | 'creditOptionRef' | 'transaction'> {
  /** Owner of the credits, if a company has paid for them. */
  userRefOwner?: string;
  /** The company that owns the credits, if a member has paid for them. */
  companyRefOwner?: string;
}

export interface StoredDayPassesTransaction
  extends StoredTransaction,
    Pick<TransactionDayPasses, 'type' | 'amount' | 'description'> {}

export interface StoredMoneyTransaction
  extends StoredTransaction,
    Pick<TransactionMoney, 'type' | 'refund' | 'errorDescription'> {
  /** The same object as in the purchased record, so that both have the current payment status. */
  money: NonNullable<Transaction['money']>;
  /** Details of the location at the time of payment. */
  seller?: Seller;
}

interface TransactionsData {
  transactionsCredits: StoredCreditsTransaction[];
  transactionsDayPasses: StoredDayPassesTransaction[];
  transactionsMoney: StoredMoneyTransaction[];
}
declare module '../../data/data' {
  interface Data extends TransactionsData {}
}

type SampleTransaction<Type> = [
  type: Type,
  amount: number,
  more?: Partial<StoredTransaction & { description: string }>,
];

const createdByAnna = { createdByRef: getUserRef('anna') };
const room = { goods: 'RoomBooking', itemRef: 'room-booking-5' } as const;
const desk = { goods: 'DeskBooking', itemRef: 'desk-booking-3' } as const;
const order = { goods: 'Service', itemRef: 'order-2' } as const;
const ticket = { goods: 'Event', itemRef: 'event-user-1' } as const;

const creditsSamples: SampleTransaction<TransactionCreditsType>[] = [
  ['TRANSACTION_CREDITS_TYPE_PURCHASE_ALLOCATION', 10],
  [
    'TRANSACTION_CREDITS_TYPE_TRANSFER_ADMIN_PERMANENT',
    2.5,
    { ...createdByAnna, description: 'Sorry for the broken screen' },
  ],
  ['TRANSACTION_CREDITS_TYPE_CHARGE_ADMIN_EXPIRING', -1, createdByAnna],
  ['TRANSACTION_CREDITS_TYPE_TRANSFER_ADMIN_EXPIRING', 5, createdByAnna],
  ['TRANSACTION_CREDITS_TYPE_MONTHLY_SUBSCRIPTION_RENEWAL', 10],
  ['TRANSACTION_CREDITS_TYPE_MONTHLY_SUBSCRIPTION_EXPIRATION', -3],
  ['TRANSACTION_CREDITS_TYPE_CHARGE_ADMIN_PERMANENT', -1.5, { ...createdByAnna, description: 'Two lost keycards' }],
];

const companyCreditsSamples: SampleTransaction<TransactionCreditsType>[] = [
  ...creditsSamples,
  ['TRANSACTION_CREDITS_TYPE_BOOKING', -6, room],
  ['TRANSACTION_CREDITS_TYPE_SERVICE_APPLICATION', -7, order],
  ['TRANSACTION_CREDITS_TYPE_BOOKING_REFUND', 6, room],
  ['TRANSACTION_CREDITS_TYPE_DESK_BOOKING', -2, desk],
  ['TRANSACTION_CREDITS_TYPE_DESK_BOOKING_REFUND', 2, desk],
  ['TRANSACTION_CREDITS_TYPE_EVENT_USER', -4, ticket],
  ['TRANSACTION_CREDITS_TYPE_EVENT_USER_REFUND', 4, ticket],
];

const dayPassesSamples: SampleTransaction<TransactionDayPassesType>[] = [
  ['TRANSACTION_DAY_PASSES_TYPE_TRANSFER_ADMIN_EXPIRING', 2, { ...createdByAnna, description: 'Welcome to the pier' }],
  ['TRANSACTION_DAY_PASSES_TYPE_CHARGE_ADMIN_EXPIRING', -1, createdByAnna],
  ['TRANSACTION_DAY_PASSES_TYPE_MONTHLY_SUBSCRIPTION_RENEWAL', 3],
  ['TRANSACTION_DAY_PASSES_TYPE_MONTHLY_SUBSCRIPTION_EXPIRATION', -2],
];

const companyDayPassesSamples: SampleTransaction<TransactionDayPassesType>[] = [
  ...dayPassesSamples,
  ['TRANSACTION_DAY_PASSES_TYPE_DESK_BOOKING', -1, desk],
  ['TRANSACTION_DAY_PASSES_TYPE_DESK_BOOKING_REFUND', 1, desk],
];

interface PlanBuyer {
  owner: Owner & { createdByRef: string };
  /** Id of the transaction with the credits that the buyer has paid for. */
  creditsRef: string;
  planRef: string;
  planPrice: number;
  paymentMethodLabel: string;
}

/** Payments for credits and a plan. `createSampleData` adds payments for bookings, tickets, orders and invoices. */
function createPayments({
  owner,
  creditsRef,
  planRef,
  planPrice,
  paymentMethodLabel,
}: PlanBuyer): StoredMoneyTransaction[] {
  const card = { paymentType: 'PAYMENT_TYPE_STRIPE_CARD', paymentMethodLabel };
  const pay = (
    days: number,
    amount: number,
    money: Partial<StoredMoneyTransaction['money']>,
    more: Pick<StoredMoneyTransaction, 'type' | 'errorDescription' | 'goods' | 'itemRef'>,
  ): StoredMoneyTransaction => {
    const id = `payment-${creditsRef}-${days}`;
    const date = createDate(days * 24);
    return { ...owner, id, date, money: { id, amount, currencyCode: 'EUR', status: 'APPROVED', ...money }, ...more };
  };
  const credits = { type: 'TRANSACTION_MONEY_TYPE_CREDITS_PURCHASE_CARD', goods: 'Credits' } as const;
  const plan = { type: 'TRANSACTION_MONEY_TYPE_PLAN_PURCHASE_CARD', goods: 'Plan', itemRef: planRef } as const;
  const errorDescription = 'Your card has insufficient funds.';
  return [
    pay(0, 45, card, { ...credits, itemRef: creditsRef }),
    pay(67, planPrice, card, plan),
    pay(68, planPrice, { ...card, status: 'FAILED' }, { ...plan, errorDescription }),
    pay(69, planPrice, { paymentType: 'PAYMENT_TYPE_PAYPAL', status: 'CANCELED' }, plan),
  ];
}

/** Returns the date that lies this many hours before the latest transaction. */
const createDate = (hours: number) => new Date(Date.now() - (3 + hours) * HOUR).toISOString();

/** Repeats the samples every 30 days, for three months. */
function repeatMonthly<Type>(
  name: string,
  owner: Owner & { createdByRef: string },
  samples: SampleTransaction<Type>[],
) {
  const interval = (30 * 24) / samples.length;
  return Array.from({ length: 3 * samples.length }, (_, index) => {
    const [type, amount, more] = pickCyclically(samples, index);
    return { ...owner, id: `${name}-${index + 1}`, date: createDate(index * interval), type, amount, ...more };
  });
}

/**
 * Histories of Ben and Brightside, which together have credit and day pass transactions of every type.
 * `createSampleData` adds what Ben has paid for bookings, tickets and orders.
 */
export function createData(): TransactionsData {
  const organizationRef = 'harbor-pier';
  const ofBen = { organizationRef, userRef: getUserRef('ben'), createdByRef: getUserRef('ben') };
  const ofBrightside = { organizationRef, companyRef: 'brightside', createdByRef: getUserRef('daniel') };
  return {
    transactionsCredits: [
      ...repeatMonthly('transaction', ofBen, creditsSamples),
      ...repeatMonthly('transaction-company', ofBrightside, companyCreditsSamples),
    ],
    transactionsDayPasses: [
      ...repeatMonthly('day-passes', ofBen, dayPassesSamples),
      ...repeatMonthly('day-passes-company', ofBrightside, companyDayPassesSamples),
    ],
    transactionsMoney: [
      ...createPayments({
        owner: ofBen,
        creditsRef: 'transaction-1',
        planRef: 'plan-flex',
        planPrice: 120,
        paymentMethodLabel: 'Visa •••• 4242',
      }),
      ...createPayments({
        owner: ofBrightside,
        creditsRef: 'transaction-company-1',
        planRef: 'plan-team',
        planPrice: 580,
        paymentMethodLabel: 'Mastercard •••• 4444',
      }),
    ],
  };
}
