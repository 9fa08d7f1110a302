import { getSortedByTitle } from '@/data/comparison/sorting';
import { getPriceCredits, roundSum } from '@/data/money/prices';
import { getCurrentTerms, pickTerms } from '@/data/money/subscriptionTerms';
import { createPlanGoodsFields } from '@/data/records/goods';
import type { Organization } from '@/data/records/organization';
import type { Subscription } from '@/data/records/subscription';
import { type BillingPeriod, findBillingPeriod, getRemainingPeriod, listBillingPeriods } from '../billingPeriods';
import type { Data } from '../data/data';
import { assignResourcesToCompany } from '../resources';
import { createId } from '../secrets';
import { reduceLines } from './billedSales';
import { endCollectingPeriod, findLocation, getInvoicePayer } from './invoices';
import { changeBalance, isMember, type Subscriber } from './payers';
import {
  billDays,
  billPeriod,
  getBillingCycle,
  getGrantedShare,
  listUnusedLines,
  prorateTerms,
  updateUpcomingPeriod,
} from './planBilling';
import { refundPayment } from './refunds';

/** The terms without which there is none. */
type RequiredTerms = Subscription & Required<Pick<Subscription, 'planPeriod' | 'planDateStart'>>;

/** How a plan was bought, if it was. */
interface PlanPurchase {
  isBought?: boolean;
  planPaymentRef?: string;
  billingCycleAnchor?: Organization['billingCycleAnchor'];
}

/**
 * Gives a company or a member a subscription. What it grants is there at once, or when its first day comes.
 * One that starts in the past has no earlier periods.
 */
export function subscribe(
  data: Data,
  subscriber: Subscriber,
  terms: RequiredTerms,
  { isBought = false, planPaymentRef, ...days }: PlanPurchase = {},
) {
  const { timezoneId, billingCycleAnchor } = { ...findLocation(data, subscriber), ...days };
  Object.assign(subscriber, { subscriptionRef: createId(), planTimezoneId: timezoneId, billingCycleAnchor });
  setTerms(data, subscriber, terms);
  const cycle = getBillingCycle(data, subscriber);
  // Whoever buys a plan pays its first period with it.
  const planBilledShare = isBought ? findBillingPeriod(cycle, cycle.start)?.share : 0;
  Object.assign(subscriber, { planBilledShare, planPaymentRef });
  const period = findBillingPeriod(cycle, Date.now());
  // The payment may have taken longer than the plan lasts.
  if (!period) return;
  if (period.start <= Date.now()) startPeriod(data, subscriber, period);
  else updateUpcomingPeriod(data, subscriber);
}

/** Changes the terms of a subscription. A period that is paid keeps its own, also when it becomes longer. */
export function changeSubscription(data: Data, subscriber: Subscriber, terms: Subscription) {
  const lastEnd = Date.parse(subscriber.planIntervalDateEnd ?? '');
  setTerms(data, subscriber, terms);
  const cycle = getBillingCycle(data, subscriber);
  const period = findBillingPeriod(cycle, Date.now());
  // It was to end within the period that runs, and doesn't any more.
  const rest = period && getRemainingPeriod(cycle, period, lastEnd);
  if (rest) {
    subscriber.planIntervalDateEnd = toIsoString(period.end);
    const { planGrantedShare = 1 } = subscriber;
    grantPeriodBalances(
      data,
      subscriber,
      planGrantedShare,
      planGrantedShare + billDays(data, subscriber, period, rest),
    );
  }
  updateUpcomingPeriod(data, subscriber);
}

/**
 * After a location has changed its taxes, or turned invoicing on or off: that counts for the periods to come, too, and
 * shows on the drafts that are going to bill them.
 */
export function changeBilling(data: Data, organizationRef: string) {
  for (const subscriber of [...data.companies, ...data.memberships])
    if (subscriber.organizationRef === organizationRef && subscriber.planPeriod) {
      setTerms(data, subscriber, {});
      updateUpcomingPeriod(data, subscriber);
    }
}

/** What only the server keeps of a subscription. */
type ServerOnlyTerms = 'planBilledShare' | 'planGrantedShare' | 'planPaymentRef';

/** The terms that end with a subscription. Companies give up their rooms and desks apart. */
type EndingTerms =
  | ServerOnlyTerms
  | Exclude<
      keyof Subscription,
      'desks' | 'isSubscriptionPurchaseInProcess' | 'isSubscriptionPurchaseReported' | 'rooms'
    >;

/** Ends a subscription at once, with all that it grants. */
export function unsubscribe(data: Data, subscriber: Subscriber) {
  removeExpiringBalances(data, subscriber);
  reduceLines(data, listUnusedLines(data, subscriber));
  const payment = data.transactionsMoney.find(({ money }) => money.id && money.id === subscriber.planPaymentRef);
  if (payment) refundPayment(data, payment);
  endCollectingPeriod(data, getInvoicePayer(subscriber));
  if (!isMember(subscriber)) assignResourcesToCompany(data, subscriber, { rooms: [], desks: [] });
  Object.assign(subscriber, {
    ...pickTerms({}),
    subscriptionRef: null,
    planPeriod: null,
    planDateStart: null,
    planDateEnd: null,
    planIntervalCredits: undefined,
    planIntervalDateStart: undefined,
    planIntervalDateEnd: undefined,
    planIntervalPeriod: undefined,
    planNextIntervalDateStart: undefined,
    planIntervalTerms: undefined,
    planBilledShare: undefined,
    planGrantedShare: undefined,
    planProratedTerms: undefined,
    planPaymentRef: undefined,
    planTimezoneId: undefined,
    ...createPlanGoodsFields((goods) => [`bill${goods}Enabled`, false]),
    kisiGroupRef: null,
    kisiGroupSyncStatus: undefined,
    kisiGroupSyncError: undefined,
    saltoksAccessGroupRef: null,
    saltoksAccessGroupSyncStatus: undefined,
    saltoksAccessGroupSyncError: undefined,
  } satisfies Subscription & Pick<Subscriber, ServerOnlyTerms> & Record<EndingTerms, unknown>);
  updateUpcomingPeriod(data, subscriber);
}

/** Starts the billing periods whose day has come, and ends what is over. */
export function renewSubscriptions(data: Data) {
  for (const subscriber of [...data.companies, ...data.memberships])
    if (isDue(subscriber)) renewSubscription(data, subscriber);
}

/** The period starts next, or the subscription ends. */
function isDue(subscriber: Subscriber) {
  const { planDateEnd, planDateStart, planIntervalDateStart, planNextIntervalDateStart, planPeriod } = subscriber;
  const due = planIntervalDateStart ? (planNextIntervalDateStart ?? planDateEnd) : planDateStart;
  return Boolean(planPeriod && due) && Date.parse(due ?? '') <= Date.now();
}

function renewSubscription(data: Data, subscriber: Subscriber) {
  const current = Date.parse(subscriber.planIntervalDateStart ?? '') || 0;
  for (const period of listBillingPeriods(getBillingCycle(data, subscriber))) {
    if (period.start > Date.now()) return;
    if (period.start > current) startPeriod(data, subscriber, period);
    if (!period.next && period.end <= Date.now()) unsubscribe(data, subscriber);
  }
}

function startPeriod(data: Data, subscriber: Subscriber, period: BillingPeriod) {
  // What was agreed on since the last one began counts from now on. The first may have been paid before.
  if (subscriber.planIntervalDateStart) subscriber.planIntervalTerms = undefined;
  const billedShare = billPeriod(data, subscriber, period);
  removeExpiringBalances(data, subscriber);
  grantPeriodBalances(data, subscriber, 0, getGrantedShare(period, billedShare));
  Object.assign(subscriber, {
    planIntervalPeriod: subscriber.planPeriod,
    planIntervalDateStart: toIsoString(period.start),
    planIntervalDateEnd: toIsoString(period.end),
    planPaymentRef: undefined,
  } satisfies Subscription & Pick<Subscriber, ServerOnlyTerms>);
  updateUpcomingPeriod(data, subscriber);
}

/**
 * Raises the granted share of the running period. Grants the difference between the rounded totals, so that 0.3 and 0.7 of
 * a period grant as much as a full one.
 */
function grantPeriodBalances(data: Data, subscriber: Subscriber, grantedShare: number, share: number) {
  const getGrants = (part: number) => prorateTerms(findLocation(data, subscriber), getCurrentTerms(subscriber), part);
  const granted = getGrants(grantedShare);
  const total = getGrants(share);
  subscriber.planGrantedShare = share;
  changeExpiringBalances(data, subscriber, 'RENEWAL', {
    credits: getPriceCredits(total.planCredits - granted.planCredits),
    dayPasses: total.planDayPasses - granted.planDayPasses,
  });
}

/** Takes what is left of the last period's credits and day passes. What somebody had before the first one stays. */
function removeExpiringBalances(data: Data, subscriber: Subscriber) {
  const { creditsBalanceExpiring = 0, dayPassesBalanceExpiring = 0, planIntervalDateStart } = subscriber;
  if (!planIntervalDateStart) return;
  changeExpiringBalances(data, subscriber, 'EXPIRATION', {
    credits: -creditsBalanceExpiring,
    dayPasses: -dayPassesBalanceExpiring,
  });
}

/** The histories tell of it, too. */
function changeExpiringBalances(
  data: Data,
  subscriber: Subscriber,
  event: 'EXPIRATION' | 'RENEWAL',
  { credits, dayPasses }: { credits: number; dayPasses: number },
) {
  const { id, organizationRef } = subscriber;
  const owner = isMember(subscriber) ? { userRef: subscriber.userRef } : { companyRef: String(id) };
  const movement = { date: toIsoString(Date.now()), organizationRef, ...owner };
  if (credits) {
    changeBalance(subscriber, 'creditsBalanceExpiring', credits);
    const type = `TRANSACTION_CREDITS_TYPE_MONTHLY_SUBSCRIPTION_${event}` as const;
    data.transactionsCredits.push({ ...movement, id: createId(), type, amount: credits });
  }
  if (dayPasses) {
    changeBalance(subscriber, 'dayPassesBalanceExpiring', dayPasses);
    const type = `TRANSACTION_DAY_PASSES_TYPE_MONTHLY_SUBSCRIPTION_${event}` as const;
    data.transactionsDayPasses.push({ ...movement, id: createId(), type, amount: dayPasses });
  }
}

function setTerms(data: Data, subscriber: Subscriber, terms: Subscription) {
  const { taxEnabled, taxIsInclusive, taxRate } = findLocation(data, subscriber);
  const { planPrice = 0, planAddons = [] } = { ...subscriber, ...terms };
  Object.assign(subscriber, terms, {
    planPrice,
    planAddons: getSortedByTitle(planAddons.map((addon) => ({ ...addon, taxEnabled, taxIsInclusive, taxRate }))),
    planWithAddonsPrice: roundSum(planAddons.reduce((sum, { amount }) => sum + amount, planPrice)),
    planTaxEnabled: taxEnabled,
    planTaxIsInclusive: taxIsInclusive,
    planTaxRate: taxRate,
  } satisfies Subscription);
}

const toIsoString = (timestamp: number) => new Date(timestamp).toISOString();
