import { roundSum } from '@/data/money/prices';
import type { Bill } from '@/data/records/bill';
import type { InvoiceKind, PaymentSource } from '@/data/records/figures';
import type { Organization } from '@/data/records/organization';
import { getPaymentKind, type PaymentKind, paymentKinds } from '@/data/records/paymentKinds';
import { hasTicket } from '@/features/events/rules/tickets';
import type { Data } from '../../data/data';
import type { Payment } from '../../money/payments';
import type { Movement } from '../transactions/data';
import type { WithCreateDate } from './days';

/*
 * What counts in the figures of a location, on which day, and with how much. Cards, pages and reports all read it here,
 * and so agree with each other.
 *
 * - A sale is a booking, a ticket or an order. It counts on the day on which it was made, with what was kept of its
 *   price: a refund takes it back there, whenever it comes. What an invoice bills is kept as long as the line stands on
 *   it and the invoice isn't voided. A cancelled sale of which nothing was kept doesn't count; reports list it with 0.
 * - A payment counts on the day on which the money came, and a refund on that on which it went, with less than 0.
 * - An invoice counts on the day of its issue, and a draft on that on which it was opened. A voided one doesn't count.
 *
 * What was sold stays when the room, the desk or the event is deleted.
 */

/** Where figures are counted. */
export interface LocationContext {
  data: Data;
  organization: Organization;
}

export interface Money {
  amount: number;
  currencyCode: string;
}

/** Something that counts on the day of its date, which need not be that of its record. */
interface DatedEntry<Record> extends WithCreateDate {
  record: Record;
  money?: Money;
}

const salesByArea = {
  rooms: ({ roomBookings }: Data) => roomBookings,
  desks: ({ deskBookings }: Data) => deskBookings,
  events: ({ eventUsers }: Data) => eventUsers.filter(hasTicket),
  shop: ({ orders }: Data) => orders,
} satisfies Record<Exclude<PaymentSource, 'invoices' | 'credits'>, (data: Data) => SoldRecord[]>;

export type SaleArea = keyof typeof salesByArea;

type RecordOfArea<Area extends SaleArea> = ReturnType<(typeof salesByArea)[Area]>[number];

type SoldRecord = Partial<Payment> &
  WithCreateDate & { id: string; organizationRef: string; deleteDate?: string | null };

/** What was kept of the price of a sale, by what it was paid with. */
interface RetainedPayment {
  money?: Money;
  credits?: number;
  dayPasses?: number;
}

export interface Sale<Record extends SoldRecord = SoldRecord> extends DatedEntry<Record>, RetainedPayment {}

/** All sales of an area, cancelled ones too; or those of some days, which are soon found among a great many. */
export function listSales<Area extends SaleArea>(
  { data, organization }: LocationContext,
  area: Area,
  isAsked: (dated: WithCreateDate) => boolean = () => true,
): Sale<RecordOfArea<Area>>[] {
  const getKept = createRetainedPaymentGetter(data);
  const records: SoldRecord[] = salesByArea[area](data);
  return records
    .filter((record) => record.organizationRef === organization.id && isAsked(record))
    .map((record) => ({ record, createDate: record.createDate, ...getKept(record) })) as Sale<RecordOfArea<Area>>[];
}

export const isCounted = ({ record, money, credits, dayPasses }: Sale) =>
  !record.deleteDate || Boolean(money?.amount || credits || dayPasses);

function createRetainedPaymentGetter(data: Data) {
  const { billItems, bills, transactionsCredits, transactionsDayPasses, transactionsMoney } = data;
  const voided = new Set(bills.flatMap(({ id, voidDate }) => (voidDate ? id : [])));
  // What came back for a cancelled sale is only in the histories, and on invoices, with what was paid.
  const moved = {
    invoices: sumByItem(billItems, ({ billRef, grossAmount }) => (voided.has(billRef) ? 0 : grossAmount)),
    money: sumByItem(transactionsMoney, ({ money }) => (money.status === 'APPROVED' ? money.amount : 0)),
    credits: sumByItem(transactionsCredits, ({ amount }) => -amount),
    dayPasses: sumByItem(transactionsDayPasses, ({ amount }) => -amount),
  };

  const keep = (kind: keyof typeof moved, { id, deleteDate }: SoldRecord, paid: number) =>
    deleteDate ? roundSum(moved[kind].get(id) ?? 0) : paid;

  return (record: SoldRecord): RetainedPayment => {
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

const nothing: RetainedPayment = {};

/** By what was bought. */
function sumByItem<M extends Pick<Movement, 'itemRef'>>(movements: M[], getAmount: (movement: M) => number) {
  const sums = new Map<string, number>();
  for (const movement of movements) {
    const { itemRef } = movement;
    if (itemRef) sums.set(itemRef, (sums.get(itemRef) ?? 0) + getAmount(movement));
  }
  return sums;
}

const createPaymentCheck =
  (kind: PaymentKind) =>
  ({ record }: Sale) =>
    getPaymentKind(record.paymentType) === kind;

/** How sales are paid. */
export const saleKinds = Object.fromEntries(
  Object.keys(paymentKinds).map((kind) => [kind, createPaymentCheck(kind as PaymentKind)]),
) as Record<PaymentKind, (sale: Sale) => boolean>;

/** Money that came or went, or is to; only what arrived counts. */
export const listPayments = ({ data, organization }: LocationContext, statuses: readonly string[] = ['APPROVED']) =>
  data.transactionsMoney
    .filter(({ money, organizationRef }) => organizationRef === organization.id && statuses.includes(money.status))
    .map((record) => ({ record, createDate: record.date, money: record.money }));

/** The same in the currency in which it was billed: an invoice can be paid in another one. */
export const listBilledPayments = (here: LocationContext) =>
  listPayments(here).map((payment) => {
    const { goods, itemRef } = payment.record;
    const bill =
      goods === 'Invoice' && here.data.bills.find(({ id, altCurrencyCode }) => id === itemRef && altCurrencyCode);
    return bill ? { ...payment, money: { amount: bill.amount, currencyCode: bill.currencyCode } } : payment;
  });

/** All invoices, drafts and voided ones too. */
export const listInvoices = ({ data, organization }: LocationContext) =>
  data.bills
    .filter(({ organizationRef }) => organizationRef === organization.id)
    .map((record) => ({
      record,
      createDate: record.finalizeDate ?? record.createDate,
      state: getInvoiceState(record),
      money: { amount: record.amountWithUpcomingItems, currencyCode: record.currencyCode },
    }));

function getInvoiceState(bill: Bill): InvoiceKind | 'voided' | 'nothingToPay' {
  if (bill.voidDate) return 'voided';
  if (bill.transaction?.money?.status === 'APPROVED') return 'paid';
  if (!bill.finalizeDate) return 'notReady';
  return bill.amountWithUpcomingItems > 0 ? 'unpaid' : 'nothingToPay';
}
