import { getPriceCredits, getPriceRoundedToCurrencyFraction, roundSum } from '@/data/money/prices';
import { getCurrentTerms, pickTerms } from '@/data/money/subscriptionTerms';
import { BILL_ITEM_TYPE_PLAN, BILL_ITEM_TYPE_PLAN_ADDON } from '@/data/records/billItem';
import type { Organization } from '@/data/records/organization';
import type { PeriodTerms, ProratedTerms } from '@/data/records/subscription';
import { type BillingPeriod, type BillingSchedule, findBillingPeriod } from '../billingPeriods';
import type { Data } from '../data/data';
import { toIsoString } from '../records';
import { createId } from '../secrets';
import { decreaseLineAmount } from './billedSales';
import {
  addInvoiceLine,
  findInvoice,
  findLocation,
  findOrCreateActiveDraft,
  findOrCreatePrepaidDraft,
  getPayerRef,
  listChargedLines,
  type StoredUpcomingItem,
  sumLineCharges,
  updateUpcomingItems,
} from './invoices';
import type { Subscriber } from './payers';
import { getTotalPrice } from './quotes';

/*
 * Invoice lines of subscriptions. `planBilledShare` counts the billed periods, starting with the current or first one.
 * A period can be billed before it starts: it still counts as billed if the start of the plan is changed, and keeps the
 * terms for which it was billed.
 */

/**
 * Adds the price of a new billing period to the invoice. The invoice of the first period is closed once that period has
 * started. Returns the billed share of a full period.
 */
export function addPeriodToInvoice(data: Data, subscriber: Subscriber, period: BillingPeriod): number {
  const billedShare = getPrebilledShare(data, subscriber);
  subscriber.planBilledShare = billedShare;
  return billedShare + addDaysToInvoice(data, subscriber, period, period);
}

/**
 * Adds the price of some days of a period to the invoice, unless they are already billed. Returns the added share of a
 * full period.
 */
export function addDaysToInvoice(
  data: Data,
  subscriber: Subscriber,
  period: BillingPeriod,
  days: BillingPeriod,
): number {
  const { planBilledShare = 0 } = subscriber;
  const share = Math.max(0, Math.min(period.share - planBilledShare, days.share));
  subscriber.planBilledShare = Math.max(period.share, planBilledShare);
  const lines = createPeriodLines(data, subscriber, getCurrentTerms(subscriber), { ...days, share });
  if (lines.length > 0) {
    const bill = findOrCreateDraftForNextPeriod(data, subscriber);
    bill.endDate ??= toIsoString(period.start);
    for (const line of lines) addInvoiceLine(data, bill, { ...line, id: createId() });
  }
  return share;
}

/**
 * Updates everything that depends on the billed periods, after any change: the terms of the current period, the start
 * of the next one, and its price on the draft that will bill it.
 */
export function updateUpcomingPeriod(data: Data, subscriber: Subscriber) {
  const { planDateStart, planIntervalDateStart } = subscriber;
  const billedAhead = getPrebilledShare(data, subscriber);
  const isBilled = planIntervalDateStart || billedAhead > 0;
  subscriber.planIntervalTerms = isBilled ? pickTerms(getCurrentTerms(subscriber)) : undefined;
  const period = findPeriod(data, subscriber, planIntervalDateStart ?? planDateStart);
  subscriber.planNextIntervalDateStart = period?.next ? toIsoString(period.next) : undefined;
  if (period) updateProratedTerms(data, subscriber, period, billedAhead);

  const [next, terms] = planIntervalDateStart
    ? [findPeriod(data, subscriber, subscriber.planNextIntervalDateStart), subscriber]
    : [period, getCurrentTerms(subscriber)];
  const lines = next ? createPeriodLines(data, subscriber, terms, { ...next, share: next.share - billedAhead }) : [];
  updateUpcomingItems(
    data,
    getPayerRef(subscriber),
    lines,
    lines.length > 0 ? findOrCreateDraftForNextPeriod(data, subscriber) : undefined,
  );
}

/**
 * Updates price, credits and day passes of the current period and the next one, or of the first two periods if the plan
 * hasn't started.
 */
function updateProratedTerms(data: Data, subscriber: Subscriber, period: BillingPeriod, billedAhead: number) {
  const { planGrantedShare = 1, planIntervalDateStart, planNextIntervalDateStart } = subscriber;
  const share = planIntervalDateStart ? planGrantedShare : getGrantedShare(period, billedAhead);
  const next = findPeriod(data, subscriber, planNextIntervalDateStart);
  const nextShare = next ? getGrantedShare(next, planIntervalDateStart ? billedAhead : billedAhead - share) : 1;
  const location = findLocation(data, subscriber);
  const proratedTerms = prorateTerms(location, getCurrentTerms(subscriber), share);
  subscriber.planIntervalCredits = proratedTerms.planCredits;
  // Ignore rounding errors: the shares of a period may not add up to exactly 1.
  const isProrated = Math.min(share, nextShare) < 0.999;
  subscriber.planProratedPeriods = isProrated
    ? [proratedTerms, prorateTerms(location, subscriber, nextShare)]
    : undefined;
}

/**
 * Share of a full period's credits and day passes that a period grants. The last period grants everything that was
 * billed, even if the plan ends earlier.
 */
export const getGrantedShare = ({ next, share }: BillingPeriod, billedShare: number) =>
  next ? share : Math.max(share, billedShare);

/** Price, credits and day passes of a partial period. */
export function prorateTerms(
  { currencyCode }: Organization,
  { planAddons = [], planCredits, planDayPasses = 0, planPrice = 0 }: PeriodTerms,
  share: number,
) {
  const prorate = (price: number) => getPriceRoundedToCurrencyFraction(price * share, currencyCode);
  const addons = planAddons.map((addon) => ({ ...addon, amount: prorate(addon.amount) }));
  return {
    planAddons: addons,
    planCredits: getPriceCredits((planCredits ?? 0) * share),
    planDayPasses: Math.round(planDayPasses * share),
    planPrice: prorate(planPrice),
    planWithAddonsPrice: roundSum(addons.reduce((sum, { amount }) => sum + amount, prorate(planPrice))),
  } satisfies ProratedTerms;
}

/**
 * Share of the next period that is already billed: when the plan was bought, or on an invoice that was issued early.
 */
function getPrebilledShare(data: Data, subscriber: Subscriber) {
  const { planBilledShare = 0, planIntervalDateStart, subscriptionRef } = subscriber;
  if (!planIntervalDateStart)
    return listChargedLines(data, subscriptionRef).reduce((sum, { share = 0 }) => sum + share, planBilledShare);
  const running = findPeriod(data, subscriber, planIntervalDateStart);
  return Math.max(0, planBilledShare - (running?.share ?? planBilledShare));
}

/**
 * Returns the part of the prepaid price that no period has granted: 1 if the plan never started, or less if its start was
 * moved to an earlier date.
 */
export const getUnusedPlanShare = ({ planBilledShare = 0, planGrantedShare = 1, planIntervalDateStart }: Subscriber) =>
  planIntervalDateStart ? Math.max(0, 1 - planGrantedShare / planBilledShare) : 1;

/**
 * Stops charging what an ending subscription hasn't used. On drafts, that is days that were added to the last period and
 * haven't started; on invoices issued before the plan started, the unused part.
 */
export function reduceUnusedCharges(data: Data, subscriber: Subscriber) {
  const { planDateEnd, subscriptionRef } = subscriber;
  const end = Math.min(Date.now(), Date.parse(planDateEnd ?? '') || Number.POSITIVE_INFINITY);
  for (const line of listChargedLines(data, subscriptionRef)) {
    const { startDate = '' } = line.plan ?? line.planAddon ?? {};
    const isIssued = findInvoice(data, line)?.finalizeDate;
    const unusedPart = isIssued ? getUnusedPlanShare(subscriber) : Number(Date.parse(startDate) >= end);
    const unused = getPriceRoundedToCurrencyFraction(sumLineCharges([line]) * unusedPart, line.currencyCode);
    if (unused > 0) decreaseLineAmount(data, line, unused);
  }
}

const findPeriod = (data: Data, subscriber: Subscriber, date: string | null | undefined) =>
  subscriber.planPeriod && date ? findBillingPeriod(getBillingSchedule(data, subscriber), Date.parse(date)) : undefined;

/**
 * Creates the invoice lines for a part of a period, with one line per add-on. The first line contains the billed share.
 */
function createPeriodLines(
  data: Data,
  subscriber: Subscriber,
  { planAddons = [], planPrice = 0, planTitle }: PeriodTerms,
  { start, end, share }: BillingPeriod,
): StoredUpcomingItem[] {
  const organization = findLocation(data, subscriber);
  // Ignore rounding errors: the shares of a period may not add up to exactly 1.
  if (share < 0.001 || !organization.chargeCardEnabled) return [];
  const price = (fullPrice: number) => {
    const {
      currencyCode,
      moneyAmount,
      moneyGrossAmount = 0,
      ...tax
    } = getProratedPrice(organization, fullPrice, share);
    const { taxIsInclusive, taxRate } = tax;
    return { amount: moneyAmount, grossAmount: moneyGrossAmount, currencyCode, taxIsInclusive, taxRate };
  };
  const { subscriptionRef } = subscriber;
  const describe = (title: string) => ({
    subscriptionRef,
    title,
    startDate: toIsoString(start),
    endDate: toIsoString(end),
  });
  const lines: StoredUpcomingItem[] = [
    { type: BILL_ITEM_TYPE_PLAN, ...price(planPrice), plan: describe(planTitle ?? '') },
    ...planAddons.map(({ amount, title }) => ({
      type: BILL_ITEM_TYPE_PLAN_ADDON,
      ...price(amount),
      planAddon: describe(title),
    })),
  ];
  const itemRef = subscriptionRef ?? undefined;
  return lines
    .filter(({ amount }) => amount)
    .map((line, index) => ({ ...line, itemRef, ...(index === 0 && { share }) }));
}

/** The price of a partial period. */
export const getProratedPrice = (organization: Organization, price: number, share: number) =>
  getTotalPrice(
    organization,
    { money: getPriceRoundedToCurrencyFraction(price * share, organization.currencyCode) },
    1,
  );

/**
 * Returns the draft that bills the next period when it starts: the one with the charges of the current period, or a
 * separate one for the first period.
 */
const findOrCreateDraftForNextPeriod = (data: Data, subscriber: Subscriber) =>
  (subscriber.planIntervalDateStart ? findOrCreateActiveDraft : findOrCreatePrepaidDraft)(
    data,
    findLocation(data, subscriber),
    getPayerRef(subscriber),
  );

export function getBillingSchedule(data: Data, subscriber: Subscriber): BillingSchedule {
  const { billingCycleAnchor, planDateEnd, planDateStart, planPeriod, planTimezoneId } = subscriber;
  return {
    start: Date.parse(planDateStart ?? ''),
    end: planDateEnd ? Date.parse(planDateEnd) : undefined,
    planPeriod: planPeriod ?? '',
    timezoneId: planTimezoneId ?? findLocation(data, subscriber).timezoneId,
    billingCycleAnchor,
  };
}
