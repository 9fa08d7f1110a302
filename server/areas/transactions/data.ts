import { MINUTE } from '@/data/helpers/durations';
import type { Goods } from '@/data/records/goods';
import type { Transaction } from '@/data/records/transaction';
import type { TransactionCredits, TransactionCreditsType } from '@/data/records/transactionCredits';
import type { TransactionDayPasses, TransactionDayPassesType } from '@/data/records/transactionDayPasses';
import type { TransactionMoney, TransactionMoneyType } from '@/data/records/transactionMoney';
import type { Owner } from '../../data/data';
import { pick } from '../../data/lists';
import { getUserRef } from '../../data/people';
import type { Seller } from '../../money/papers';

/** Something that came or went. Whom and what it concerns is named by ids. */
export interface Movement extends Owner {
  id: string;
  date: string;
  /** Absent for what happens by itself. */
  createdByRef?: string;
  /** What was bought. */
  goods?: Goods;
  itemRef?: string;
}

export interface CreditsMovement
  extends Movement,
    Pick<TransactionCredits, 'type' | 'amount' | 'description' | 'creditOptionRef' | 'transaction'> {
  /** Whose credits they are where a company has paid for them. */
  userRefOwner?: string;
  /** The same where somebody has paid for their company's. */
  companyRefOwner?: string;
}

export interface DayPassesMovement extends Movement, Pick<TransactionDayPasses, 'type' | 'amount' | 'description'> {}

export interface MoneyMovement extends Movement, Pick<TransactionMoney, 'type' | 'refund' | 'errorDescription'> {
  /** The one that what was bought carries too: it knows what becomes of the payment. */
  money: NonNullable<Transaction['money']>;
  /** The location as it was then. */
  seller?: Seller;
}

interface TransactionsData {
  transactionsCredits: CreditsMovement[];
  transactionsDayPasses: DayPassesMovement[];
  transactionsMoney: MoneyMovement[];
}
declare module '../../data/data' {
  interface Data extends TransactionsData {}
}

type Sample<Type> = [type: Type, amount: number, more?: Partial<Movement & { description: string }>];

const byAnna = { createdByRef: getUserRef('anna') };
const room = { goods: 'RoomBooking', itemRef: 'room-booking-5' } as const;
const desk = { goods: 'DeskBooking', itemRef: 'desk-booking-3' } as const;
const order = { goods: 'Service', itemRef: 'order-2' } as const;
const ticket = { goods: 'Event', itemRef: 'event-user-1' } as const;
const plan = { goods: 'Plan', itemRef: 'plan-flex' } as const;

const creditsSamples: Sample<TransactionCreditsType>[] = [
  ['TRANSACTION_CREDITS_TYPE_PURCHASE_ALLOCATION', 10],
  ['TRANSACTION_CREDITS_TYPE_BOOKING', -6, room],
  ['TRANSACTION_CREDITS_TYPE_TRANSFER_ADMIN_PERMANENT', 2.5, { ...byAnna, description: 'Sorry for the broken screen' }],
  ['TRANSACTION_CREDITS_TYPE_SERVICE_APPLICATION', -7, order],
  ['TRANSACTION_CREDITS_TYPE_MONTHLY_SUBSCRIPTION_RENEWAL', 10],
  ['TRANSACTION_CREDITS_TYPE_MONTHLY_SUBSCRIPTION_EXPIRATION', -3],
  ['TRANSACTION_CREDITS_TYPE_BOOKING_REFUND', 6, room],
  ['TRANSACTION_CREDITS_TYPE_DESK_BOOKING', -2, desk],
  ['TRANSACTION_CREDITS_TYPE_DESK_BOOKING_REFUND', 2, desk],
  ['TRANSACTION_CREDITS_TYPE_EVENT_USER', -4, ticket],
  ['TRANSACTION_CREDITS_TYPE_EVENT_USER_REFUND', 4, ticket],
  ['TRANSACTION_CREDITS_TYPE_CHARGE_ADMIN_EXPIRING', -1, byAnna],
  ['TRANSACTION_CREDITS_TYPE_TRANSFER_ADMIN_EXPIRING', 5, byAnna],
  ['TRANSACTION_CREDITS_TYPE_CHARGE_ADMIN_PERMANENT', -1.5, { ...byAnna, description: 'Two lost keycards' }],
];

const dayPassesSamples: Sample<TransactionDayPassesType>[] = [
  ['TRANSACTION_DAY_PASSES_TYPE_DESK_BOOKING', -1, { goods: 'DeskBooking', itemRef: 'desk-booking-1' }],
  ['TRANSACTION_DAY_PASSES_TYPE_MONTHLY_SUBSCRIPTION_RENEWAL', 3],
  ['TRANSACTION_DAY_PASSES_TYPE_MONTHLY_SUBSCRIPTION_EXPIRATION', -2],
  ['TRANSACTION_DAY_PASSES_TYPE_DESK_BOOKING_REFUND', 1, desk],
  ['TRANSACTION_DAY_PASSES_TYPE_TRANSFER_ADMIN_EXPIRING', 2, { ...byAnna, description: 'Welcome to the pier' }],
  ['TRANSACTION_DAY_PASSES_TYPE_CHARGE_ADMIN_EXPIRING', -1, byAnna],
];

const card = { paymentType: 'PAYMENT_TYPE_STRIPE_CARD', paymentMethodLabel: 'Visa •••• 4242' };
const external = { paymentType: 'PAYMENT_TYPE_EXTERNAL' };
const paypal = { paymentType: 'PAYMENT_TYPE_PAYPAL' };

const moneySamples: [
  type: TransactionMoneyType,
  money: Partial<MoneyMovement['money']>,
  more?: Partial<MoneyMovement>,
][] = [
  [
    'TRANSACTION_MONEY_TYPE_CREDITS_PURCHASE_CARD',
    { amount: 45, ...card },
    { goods: 'Credits', itemRef: 'transaction-1' },
  ],
  ['BOOKING_PAYMENT_CARD', { amount: 18, ...card }, room],
  ['TRANSACTION_MONEY_TYPE_REFUND', { amount: -22, ...card }, desk],
  ['TRANSACTION_MONEY_TYPE_DESK_BOOKING_CARD', { amount: 22, ...card }, { ...desk, refund: {} }],
  ['TRANSACTION_MONEY_TYPE_SERVICE_APPLICATION_CARD', { amount: 39, ...paypal }, order],
  ['TRANSACTION_MONEY_TYPE_EVENT_USER_CARD', { amount: 15, status: 'PROCESSING', ...paypal }, ticket],
  ['TRANSACTION_MONEY_TYPE_PLAN_PURCHASE_CARD', { amount: 120, ...card }, plan],
  [
    'TRANSACTION_MONEY_TYPE_PLAN_PURCHASE_CARD',
    { amount: 120, status: 'FAILED', ...card },
    { ...plan, errorDescription: 'Your card has insufficient funds.' },
  ],
  ['BOOKING_PAYMENT_CASH', { amount: 12, status: 'CANCELED', ...external }, { ...byAnna, ...room }],
  ['TRANSACTION_MONEY_TYPE_DESK_BOOKING_EXTERNAL', { amount: 22, ...external }, { ...byAnna, ...desk }],
];

/**
 * Ben and his neighbours from Brightside have seen every kind of movement, and more of them than one page shows. What
 * they have paid for invoices comes with these.
 */
export function createData(): TransactionsData {
  const owners = [
    { userRef: getUserRef('ben'), createdByRef: getUserRef('ben') },
    { companyRef: 'brightside', createdByRef: getUserRef('daniel') },
  ];
  const organizationRef = 'harbor-pier';
  const list = <Sampled, Kept>(
    name: string,
    samples: Sampled[],
    keep: (sample: Sampled, movement: Movement) => Kept,
  ): Kept[] =>
    owners.flatMap((owner, position) =>
      Array.from({ length: 3 * samples.length }, (_, index) => {
        const id = [name, position > 0 && 'company', index + 1].filter(Boolean).join('-');
        const date = new Date(Date.now() - (3 + index * 61) * 60 * MINUTE).toISOString();
        return keep(pick(samples, index), { id, date, organizationRef, ...owner });
      }),
    );
  return {
    transactionsCredits: list('transaction', creditsSamples, ([type, amount, more], movement) => ({
      ...movement,
      type,
      amount,
      ...more,
    })),
    transactionsDayPasses: list('day-passes', dayPassesSamples, ([type, amount, more], movement) => ({
      ...movement,
      type,
      amount,
      ...more,
    })),
    transactionsMoney: list('payment', moneySamples, ([type, money, more], movement) => ({
      ...movement,
      type,
      money: { id: movement.id, amount: 0, currencyCode: 'EUR', status: 'APPROVED', ...money },
      ...more,
    })),
  };
}
