import { roundSum } from '@/data/money/prices';
import type { Bill } from '@/data/records/bill';
import type { Organization } from '@/data/records/organization';
import { getPaymentKind, type PaymentKind, unitsByPaymentKind } from '@/data/records/paymentKinds';
import type { InvoiceState, RevenueSource } from '@/data/records/statistics';
import { hasEventTicket } from '@/features/events/rules/eventTickets';
import type { Data } from '../../data/data';
import type { Payment } from '../../money/payments';
import type { StoredTransaction } from '../transactions/data';
import type { WithCreateDate } from './days';

/*
 * Rules for counting sales, payments and invoices. All statistics and reports of a location use them, so that they agree.
 *
 * - Sales are bookings, tickets and orders. They count on the day of the purchase, with the retained amount: the price
 *   minus refunds, whenever those were made. Invoiced sales count with 0 once their line is removed or the invoice is
 *   voided. Cancelled sales don't count if everything was refunded, but reports list them with 0.
 * - Payments count on the day they were received. Refunds are negative and count on the day they were made.
 * - Invoices count on the day of issue, drafts on the day of creation. Voided invoices don't count.
 *
 * Sales still count after their room, desk or event was deleted.
 */

/** The location whose statistics are calculated. */
export interface LocationContext {
  data: Data;
  organization: Organization;
}

export interface Money {
  amount: number;
  currencyCode: string;
}

/** A record with the date on which it counts, which can differ from the record's own `createDate`. */
interface DatedEntry<Record> extends WithCreateDate {
  record: Record;
  money?: Money;
}

const saleGettersByArea = {
  rooms: ({ roomBookings }: Data) => roomBookings,
  desks: ({ deskBookings }: Data) => deskBookings,
  events: ({ eventUsers }: Data) => eventUsers.filter(hasEventTicket),
  shop: ({ orders }: Data) => orders,
} satisfies Record<Exclude<RevenueSource, 'invoices' | 'credits'>, (data: Data) => SoldRecord[]>;

export type SaleArea = keyof typeof saleGettersByArea;

type SoldRecordInArea<Area extends SaleArea> = ReturnType<(typeof saleGettersByArea)[Area]>[number];

type SoldRecord = Partial<Payment> &
  WithCreateDate & { id: string; organizationRef: string; deleteDate?: string | null };

/** The part of a sale's price that was not refunded. Only the field for its means of payment is set. */
interface UnrefundedPayment {
  money?: Money;
  credits?: number;
  dayPasses?: number;
}

export interface Sale<Record extends SoldRecord = SoldRecord> extends DatedEntry<Record>, UnrefundedPayment {}

/**
 * Returns all sales of an area, including cancelled ones. Filtering by date with `isIncluded` is faster than
 * filtering the result.
 */
export function listSales<Area extends SaleArea>(
  { data, organization }: LocationContext,
  area: Area,
  isIncluded: (dated: WithCreateDate) => boolean = () => true,
): Sale<SoldRecordInArea<Area>>[] {
  const getUnrefundedPayment = createUnrefundedPaymentCalculator(data);
  const records: SoldRecord[] = saleGettersByArea[area](data);
  return records
    .filter((record) => record.organizationRef === organization.id && isIncluded(record))
    .map((record) => ({ record, createDate: record.createDate, ...getUnrefundedPayment(record) })) as Sale<
    SoldRecordInArea<Area>
  >[];
}

export const isIncludedInTotals = ({ record, money, credits, dayPasses }: Sale) =>
  !record.deleteDate || Boolean(money?.amount || credits || dayPasses);

function createUnrefundedPaymentCalculator(data: Data) {
  const { billItems, bills, transactionsCredits, transactionsDayPasses, transactionsMoney } = data;
  const voided = new Set(bills.flatMap(({ id, voidDate }) => (voidDate ? id : [])));
  // Refunds of cancelled sales are only listed in the transaction histories and on invoices, so sum up the payments and
  // refunds there.
  const moved = {
    invoices: sumByItem(billItems, ({ billRef, grossAmount }) => (voided.has(billRef) ? 0 : grossAmount)),
    money: sumByItem(transactionsMoney, ({ money }) => (money.status === 'APPROVED' ? money.amount : 0)),
    credits: sumByItem(transactionsCredits, ({ amount }) => -amount),
    dayPasses: sumByItem(transactionsDayPasses, ({ amount }) => -amount),
  };

  const keep = (kind: keyof typeof moved, { id, deleteDate }: SoldRecord, paid: number) =>
    deleteDate ? roundSum(moved[kind].get(id) ?? 0) : paid;

  return (record: SoldRecord): UnrefundedPayment => {
    const { billItem, transaction } = record;
    if (billItem) {
      const { grossAmount, currencyCode } = billItem;
      return { money: { amount: keep('invoices', record, grossAmount), currencyCode } };
    }
    if (!transaction) return nothing;
    const { money, credits, dayPasses } = transaction;
    if (money) {
      const paid = money.status === 'APPROVED' ? money.amount : 0;
      return { money: { amount: keep('money', record, paid), currencyCode: money.currencyCode } };
    }
    if (credits) return { credits: keep('credits', record, Math.abs(credits.amount)) };
    return dayPasses ? { dayPasses: keep('dayPasses', record, Math.abs(dayPasses.amount)) } : nothing;
  };
}

const nothing: UnrefundedPayment = {};

/** Sums up the transactions of each purchased item. */
function sumByItem<M extends Pick<StoredTransaction, 'itemRef'>>(
  transactions: M[],
  getAmount: (transaction: M) => number,
) {
  const sums = new Map<string, number>();
  for (const transaction of transactions) {
    const { itemRef } = transaction;
    if (itemRef) sums.set(itemRef, (sums.get(itemRef) ?? 0) + getAmount(transaction));
  }
  return sums;
}

const createPaymentKindFilter =
  (kind: PaymentKind) =>
  ({ record }: Sale) =>
    getPaymentKind(record.paymentType) === kind;

/** For each kind of payment, a function that returns whether a sale was paid that way. */
export const paymentKindChecks = Object.fromEntries(
  Object.keys(unitsByPaymentKind).map((kind) => [kind, createPaymentKindFilter(kind as PaymentKind)]),
) as Record<PaymentKind, (sale: Sale) => boolean>;

/** Payments and refunds of a location. By default, only approved ones. */
export const listPayments = ({ data, organization }: LocationContext, statuses: readonly string[] = ['APPROVED']) =>
  data.transactionsMoney
    .filter(({ money, organizationRef }) => organizationRef === organization.id && statuses.includes(money.status))
    .map((record) => ({ record, createDate: record.date, money: record.money }));

/**
 * Approved payments and refunds. If an invoice was paid in an additional currency, returns its amount in the location's
 * currency.
 */
export const listBilledPayments = (context: LocationContext) =>
  listPayments(context).map((payment) => {
    const { goods, itemRef } = payment.record;
    const bill =
      goods === 'Invoice' && context.data.bills.find(({ id, altCurrencyCode }) => id === itemRef && altCurrencyCode);
    return bill ? { ...payment, money: { amount: bill.amount, currencyCode: bill.currencyCode } } : payment;
  });

/** All invoices of a location, including drafts and voided ones. */
export const listInvoices = ({ data, organization }: LocationContext) =>
  data.bills
    .filter(({ organizationRef }) => organizationRef === organization.id)
    .map((record) => ({
      record,
      createDate: record.finalizeDate ?? record.createDate,
      state: getInvoiceState(record),
      money: { amount: record.amountWithUpcomingItems, currencyCode: record.currencyCode },
    }));

function getInvoiceState(bill: Bill): InvoiceState | 'voided' | 'nothingToPay' {
  if (bill.voidDate) return 'voided';
  if (bill.transaction?.money?.status === 'APPROVED') return 'paid';
  if (!bill.finalizeDate) return 'notReady';
  return bill.amountWithUpcomingItems > 0 ? 'unpaid' : 'nothingToPay';
}
