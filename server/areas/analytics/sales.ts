import {
  paymentTypeIsBill,
  paymentTypeIsCard,
  paymentTypeIsCredits,
  paymentTypeIsDayPasses,
  paymentTypeIsExternal,
} from '@/data/helpers/paymentTypes';
import type { DailySeries } from '@/data/records/figures';
import type { Payment } from '../../payments';
import { type ByDay, count, type Dated } from './days';

/** A booking, ticket or order. */
export type Sale = Dated & Partial<Payment>;

export interface Money {
  amount: number;
  currencyCode: string;
}

const wasPaid = {
  credits: paymentTypeIsCredits,
  dayPasses: paymentTypeIsDayPasses,
  invoices: paymentTypeIsBill,
  externalPayment: paymentTypeIsExternal,
  paymentGateway: paymentTypeIsCard,
};

export const saleKinds = {
  free: ({ paymentType }: Sale) => !Object.values(wasPaid).some((isKind) => isKind(paymentType)),
  credits: ({ paymentType }: Sale) => wasPaid.credits(paymentType),
  invoices: ({ paymentType }: Sale) => wasPaid.invoices(paymentType),
  paymentGateway: ({ paymentType }: Sale) => wasPaid.paymentGateway(paymentType),
};
export const isPaidWithDayPasses = ({ paymentType }: Sale) => wasPaid.dayPasses(paymentType);
export const isPaidOutside = ({ paymentType }: Sale) => wasPaid.externalPayment(paymentType);

/** The money that came in for it, or that stands on an invoice. */
export function getPaidMoney({ billItem, transaction }: Sale): Money | undefined {
  if (billItem) return { amount: billItem.grossAmount, currencyCode: billItem.currencyCode };
  return transaction?.money?.status === 'APPROVED' ? transaction.money : undefined;
}

export const sumMoney = <R>(records: R[], getMoney: (record: R) => Money | undefined, currency: string) =>
  records.reduce((sum, record) => sum + getAmount(getMoney(record), currency), 0);

export const getAmount = (money: Money | undefined, currency: string) =>
  money?.currencyCode === currency ? money.amount : 0;

type Kinds<Name extends string, R> = Record<Name, (record: R) => boolean>;

/** Counts every kind of the records by day. */
export const countKinds = <Name extends string, R>(
  byDay: ByDay<R>,
  kinds: Kinds<Name, R>,
  getValue: (record: R) => number = () => 1,
) =>
  Object.fromEntries(
    Object.entries<(record: R) => boolean>(kinds).map(([name, isKind]) => [
      name,
      count(byDay, (record) => (isKind(record) ? getValue(record) : 0)),
    ]),
  ) as Record<Name, DailySeries>;

/** The same for money, in each currency that there was any of. */
export const countMoney = <Name extends string, R>(
  byDay: ByDay<R>,
  getMoney: (record: R) => Money | undefined,
  kinds: Kinds<Name, R>,
) =>
  [...new Set(byDay.flatMap(({ records }) => records.map((record) => getMoney(record)?.currencyCode)))]
    .filter((currency) => currency !== undefined)
    .sort()
    .map((currency) => ({
      currency,
      ...countKinds(byDay, kinds, (record) => getAmount(getMoney(record), currency)),
    }))
    .filter(({ currency, ...series }) =>
      Object.values<DailySeries>(series).some((values) => values.some(({ value }) => value > 0)),
    );
