import { getPriceRoundedToCurrencyFraction } from '@/data/helpers/prices';
import { BILL_ITEM_TYPE_PLAN, BILL_ITEM_TYPE_PLAN_ADDON } from '@/data/records/billItem';
import type { Organization } from '@/data/records/organization';
import { type BillingCycle, type BillingPeriod, findBillingPeriod, leaveOutUntil } from '../billingPeriods';
import type { Data } from '../data/data';
import { removeWhere } from '../records';
import { createId } from '../secrets';
import {
  addLine,
  addToInvoice,
  findCharging,
  findLocation,
  findPayer,
  foretellItems,
  getInvoicePayer,
  type KeptBill,
  type KeptBillItem,
  type KeptUpcomingItem,
  makeUpFor,
  openActiveInvoice,
  openPrepaidInvoice,
  sumGross,
} from './invoices';
import type { Subscriber } from './payers';
import { sumUp } from './quotes';

/*
 * What subscriptions put on invoices, and what is paid of them before they start.
 */

/** Days of a first period that were paid before it began. They stay paid, whatever the plan costs by then. */
export interface PaidAhead {
  subscriptionRef: string;
  /** Where the first period was to start. */
  start: number;
  /** Until when it was to last, and how much of it was paid. */
  end: number;
  share: number;
  /** On an invoice, unless it was paid with the purchase. */
  lines: (Omit<KeptBillItem, 'billRef'> & Partial<KeptBillItem>)[];
}

/** Puts on the invoice what a period still costs. The first one is issued at once. */
export function billPeriod(data: Data, subscriber: Subscriber, period: BillingPeriod, billedUntil?: number) {
  const lines = listDue(data, subscriber, period, billedUntil);
  dropReturned(data, subscriber, period);
  if (lines.length === 0) return;
  const bill = openInvoice(data, subscriber);
  bill.endDate ??= toText(period.start);
  for (const line of lines) addLine(data, bill, { ...line, id: createId() });
}

/** Keeps what the next period will cost on the invoice that is going to bill it. */
export function foretell(data: Data, subscriber: Subscriber) {
  const cycle = getBillingCycle(data, subscriber);
  const { planIntervalDateStart, planNextIntervalDateStart, planPeriod } = subscriber;
  const next = planIntervalDateStart ? Date.parse(planNextIntervalDateStart ?? '') : cycle.start;
  const period = planPeriod && next ? findBillingPeriod(cycle, next) : undefined;
  const lines = period ? listDue(data, subscriber, period) : [];
  foretellItems(data, getInvoicePayer(subscriber), lines, lines.length > 0 ? openInvoice(data, subscriber) : undefined);
}

/** The first period is paid before it begins: with the purchase of the plan, or on an invoice that is issued early. */
export function keepPaidAhead(data: Data, subscriber: Subscriber, invoiced?: KeptBillItem[]) {
  const { subscriptionRef } = subscriber;
  const cycle = getBillingCycle(data, subscriber);
  const period = findBillingPeriod(cycle, cycle.start);
  if (!subscriptionRef || !period) return;
  const lines =
    invoiced?.filter(({ refundOf }) => !refundOf) ??
    listLines(data, subscriber, period).map((line) => ({ ...line, id: createId() }));
  // While a location's invoicing is off, an invoice only gives back what was paid for other days.
  if (!invoiced || lines.length > 0) {
    const share = findUnpaid(cycle, period, listPaidAhead(data, subscriber))?.share ?? 0;
    data.paidAhead.push({ subscriptionRef, start: period.start, end: period.end, share, lines });
  }
  dropReturned(data, subscriber, period);
}

/** What was paid for other days has come back with the lines of this period. */
const dropReturned = ({ paidAhead }: Data, { subscriptionRef }: Subscriber, { start }: BillingPeriod) =>
  removeWhere(paidAhead, (each) => each.subscriptionRef === subscriptionRef && each.start !== start);

/** Nobody pays an invoice any more that was issued before its plan began: the plan is billed anew then. */
export function forgetPaidAhead(data: Data, { id, ...payer }: KeptBill) {
  const subscriber = findPayer(data, payer);
  if (!subscriber || subscriber.planIntervalDateStart) return;
  removeWhere(data.paidAhead, ({ lines }) => lines.some(({ billRef }) => billRef === id));
  foretell(data, subscriber);
}

/** What was paid for a plan comes back where that ends before it has begun. */
export function returnPaidAhead(data: Data, subscriber: Subscriber) {
  const paidAhead = listPaidAhead(data, subscriber);
  if (!subscriber.planIntervalDateStart)
    for (const line of listPaidLines(data, paidAhead))
      addToInvoice(data, findLocation(data, subscriber), getInvoicePayer(subscriber), {
        ...makeUpFor(line),
        id: createId(),
      });
  removeWhere(data.paidAhead, (each) => paidAhead.includes(each));
}

const listPaidAhead = ({ paidAhead }: Data, { subscriptionRef }: Subscriber) =>
  paidAhead.filter((each) => each.subscriptionRef === subscriptionRef);

/** Nothing comes back for a line that an administrator has taken off its invoice since. */
const listPaidLines = (data: Data, paidAhead: PaidAhead[]) =>
  paidAhead.flatMap(({ lines }) => lines).filter((line) => line.billRef === undefined || findCharging(data, line));

/** The days of a period that were neither paid ahead nor billed until an earlier end. */
function findUnpaid(
  cycle: BillingCycle,
  period: BillingPeriod,
  paidAhead: PaidAhead[],
  billedUntil = 0,
): BillingPeriod | undefined {
  const paid = paidAhead.filter(({ start }) => start === period.start);
  const paidShare = paid.reduce((sum, { share }) => sum + share, 0);
  const share = Math.min(period.share - paidShare, leaveOutUntil(cycle, period, billedUntil)?.share ?? 0);
  // Shares are fractions, which don't always add up to a whole.
  if (share < 0.001) return undefined;
  const lastEnd = Math.max(billedUntil, ...paid.map(({ end }) => end));
  return { ...period, start: leaveOutUntil(cycle, period, lastEnd)?.start ?? period.start, share };
}

/** What a period still costs. Where it is the first, and was moved, what was paid for other days comes back. */
function listDue(data: Data, subscriber: Subscriber, period: BillingPeriod, billedUntil?: number): KeptUpcomingItem[] {
  const paidAhead = listPaidAhead(data, subscriber);
  const isFirst = !subscriber.planIntervalDateStart;
  const returned = isFirst ? paidAhead.filter(({ start }) => start !== period.start) : [];
  const unpaid = findUnpaid(getBillingCycle(data, subscriber), period, paidAhead, billedUntil);
  const lines = [
    ...listPaidLines(data, returned).map(makeUpFor),
    ...(unpaid && findLocation(data, subscriber).chargeCardEnabled ? listLines(data, subscriber, unpaid) : []),
  ];
  // Other days may cost the same.
  return returned.length > 0 && sumGross(lines) === 0 ? [] : lines;
}

/** What days cost, with a line for each add-on. */
function listLines(data: Data, subscriber: Subscriber, { start, end, share }: BillingPeriod): KeptUpcomingItem[] {
  const organization = findLocation(data, subscriber);
  const { planAddons = [], planPrice = 0, planTitle } = subscriber;
  const price = (fullPrice: number) => {
    const { currencyCode, moneyAmount, moneyGrossAmount = 0, ...tax } = getShareOfPrice(organization, fullPrice, share);
    const { taxIsInclusive, taxRate } = tax;
    return { amount: moneyAmount, grossAmount: moneyGrossAmount, currencyCode, taxIsInclusive, taxRate };
  };
  const describe = (title: string) => ({ title, startDate: toText(start), endDate: toText(end) });
  const lines: KeptUpcomingItem[] = [
    { type: BILL_ITEM_TYPE_PLAN, ...price(planPrice), plan: describe(planTitle ?? '') },
    ...planAddons.map(({ amount, title }) => ({
      type: BILL_ITEM_TYPE_PLAN_ADDON,
      ...price(amount),
      planAddon: describe(title),
    })),
  ];
  return lines.filter(({ amount }) => amount);
}

/** What a period costs that is shorter than the others. */
export const getShareOfPrice = (organization: Organization, price: number, share: number) =>
  sumUp(organization, { money: getPriceRoundedToCurrencyFraction(price * share, organization.currencyCode) }, 1);

/**
 * The invoice that bills the next period, as that starts: the one with the charges of the period before, or one of its
 * own for the first.
 */
const openInvoice = (data: Data, subscriber: Subscriber) =>
  (subscriber.planIntervalDateStart ? openActiveInvoice : openPrepaidInvoice)(
    data,
    findLocation(data, subscriber),
    getInvoicePayer(subscriber),
  );

export function getBillingCycle(data: Data, subscriber: Subscriber): BillingCycle {
  const { billingCycleAnchor, planDateEnd, planDateStart, planPeriod, planTimezoneId } = subscriber;
  return {
    start: Date.parse(planDateStart ?? ''),
    end: planDateEnd ? Date.parse(planDateEnd) : undefined,
    planPeriod: planPeriod ?? '',
    timezoneId: planTimezoneId ?? findLocation(data, subscriber).timezoneId,
    billingCycleAnchor,
  };
}

const toText = (timestamp: number) => new Date(timestamp).toISOString();
