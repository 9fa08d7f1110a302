import { getPriceRoundedToCurrencyFraction } from '@/data/helpers/prices';
import { BILL_ITEM_TYPE_PLAN, BILL_ITEM_TYPE_PLAN_ADDON } from '@/data/records/billItem';
import type { Organization } from '@/data/records/organization';
import { type BillingCycle, type BillingPeriod, findBillingPeriod } from '../billingPeriods';
import type { Data } from '../data/data';
import { createId } from '../secrets';
import {
  addLine,
  findLocation,
  foretellItems,
  getInvoicePayer,
  type KeptUpcomingItem,
  listCharging,
  openActiveInvoice,
  openPrepaidInvoice,
} from './invoices';
import type { Subscriber } from './payers';
import { sumUp } from './quotes';

/*
 * What subscriptions put on invoices. A subscriber keeps how much is billed from the period on that runs, or from the
 * first: that can be paid before it begins, and counts wherever the plan is moved to, whatever it costs by then.
 */

/** Puts on the invoice what a period costs that starts. That of the first one is issued at once. */
export function billPeriod(data: Data, subscriber: Subscriber, period: BillingPeriod) {
  subscriber.planBilledShare = getBilledAhead(data, subscriber);
  billDays(data, subscriber, period, period);
}

/** Puts on the invoice what some days of a period cost, as far as that isn't billed yet. */
export function billDays(data: Data, subscriber: Subscriber, period: BillingPeriod, days: BillingPeriod) {
  const { planBilledShare = 0 } = subscriber;
  const lines = listDue(data, subscriber, days, period.share - planBilledShare);
  subscriber.planBilledShare = Math.max(period.share, planBilledShare);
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
  const lines = period ? listDue(data, subscriber, period, period.share - getBilledAhead(data, subscriber)) : [];
  foretellItems(data, getInvoicePayer(subscriber), lines, lines.length > 0 ? openInvoice(data, subscriber) : undefined);
}

/** How much of the next period is billed already: of the first one with the purchase, or on an invoice issued early. */
function getBilledAhead(data: Data, subscriber: Subscriber) {
  const { planBilledShare = 0, planIntervalDateStart, subscriptionRef } = subscriber;
  if (!planIntervalDateStart)
    return listCharging(data, subscriptionRef).reduce((sum, { share = 0 }) => sum + share, planBilledShare);
  const running = findBillingPeriod(getBillingCycle(data, subscriber), Date.parse(planIntervalDateStart));
  return Math.max(0, planBilledShare - (running?.share ?? planBilledShare));
}

function listDue(data: Data, subscriber: Subscriber, days: BillingPeriod, unbilled: number): KeptUpcomingItem[] {
  const share = Math.min(unbilled, days.share);
  // Shares are fractions, which don't always add up to a whole.
  const isDue = share > 0.001 && findLocation(data, subscriber).chargeCardEnabled;
  return isDue ? listLines(data, subscriber, { ...days, share }) : [];
}

/** What days cost, with a line for each add-on. The first one counts the days. */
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
  const itemRef = subscriber.subscriptionRef ?? undefined;
  return lines
    .filter(({ amount }) => amount)
    .map((line, index) => ({ ...line, itemRef, ...(index === 0 && { share }) }));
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
