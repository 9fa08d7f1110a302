import { getSortedByTitle } from '@/data/comparison/sorting';
import { getPriceCredits, roundSum } from '@/data/money/prices';
import { getCurrentTerms, pickTerms } from '@/data/money/subscriptionTerms';
import { createPlanGoodsFields } from '@/data/records/goods';
import type { Organization } from '@/data/records/organization';
import type { Subscription } from '@/data/records/subscription';
import { type BillingPeriod, findBillingPeriod, getPeriodPartAfter, listBillingPeriods } from '../billingPeriods';
import type { Data } from '../data/data';
import { toIsoString } from '../records';
import { assignResourcesToCompany } from '../resources';
import { createId } from '../secrets';
import { endDraftPeriod, findLocation, getPayerRef } from './invoices';
import { changeBalance, isMembership, type Subscriber } from './payers';
import {
  addDaysToInvoice,
  addPeriodToInvoice,
  getBillingSchedule,
  getGrantedShare,
  getUnusedPlanShare,
  prorateTerms,
  reduceUnusedCharges,
  updateUpcomingPeriod,
} from './planBilling';
import { refundPayment } from './refunds';

/** The terms that every subscription has. */
type RequiredTerms = Subscription & Required<Pick<Subscription, 'planPeriod' | 'planDateStart'>>;

/** How a plan was bought. Empty if an administrator has assigned it. */
interface PlanPurchase {
  isBought?: boolean;
  planPaymentRef?: string;
  billingCycleAnchor?: Organization['billingCycleAnchor'];
}

/**
 * Starts a subscription of a company or member, now or on its first day. If that is in the past, earlier billing
 * periods are skipped.
 */
export function startSubscription(
  data: Data,
  subscriber: Subscriber,
  terms: RequiredTerms,
  { isBought = false, planPaymentRef, ...days }: PlanPurchase = {},
) {
  const { timezoneId, billingCycleAnchor } = { ...findLocation(data, subscriber), ...days };
  Object.assign(subscriber, { subscriptionRef: createId(), planTimezoneId: timezoneId, billingCycleAnchor });
  setSubscriptionTerms(data, subscriber, terms);
  const cycle = getBillingSchedule(data, subscriber);
  // Buying a plan includes its first period.
  const planBilledShare = isBought ? findBillingPeriod(cycle, cycle.start)?.share : 0;
  Object.assign(subscriber, { planBilledShare, planPaymentRef });
  const period = findBillingPeriod(cycle, Date.now());
  // The plan may have ended before the payment arrived.
  if (!period) return;
  if (period.start <= Date.now()) startPeriod(data, subscriber, period);
  else updateUpcomingPeriod(data, subscriber);
}

/** Changes the terms of a subscription. A period that is already paid keeps its terms, even if it is extended. */
export function changeSubscription(data: Data, subscriber: Subscriber, terms: Subscription) {
  const lastEnd = Date.parse(subscriber.planIntervalDateEnd ?? '');
  setSubscriptionTerms(data, subscriber, terms);
  const cycle = getBillingSchedule(data, subscriber);
  const period = findBillingPeriod(cycle, Date.now());
  // The subscription would have ended during the current period, but was extended.
  const rest = period && getPeriodPartAfter(cycle, period, lastEnd);
  if (rest) {
    subscriber.planIntervalDateEnd = toIsoString(period.end);
    const { planGrantedShare = 1 } = subscriber;
    grantPeriodBalances(
      data,
      subscriber,
      planGrantedShare,
      planGrantedShare + addDaysToInvoice(data, subscriber, period, rest),
    );
  }
  updateUpcomingPeriod(data, subscriber);
}

/**
 * Applies a location's new tax or invoicing settings to all subscriptions. They count for future billing periods, and
 * for the drafts that will bill them.
 */
export function applyBillingSettings(data: Data, organizationRef: string) {
  for (const subscriber of [...data.companies, ...data.memberships])
    if (subscriber.organizationRef === organizationRef && subscriber.planPeriod) {
      setSubscriptionTerms(data, subscriber, {});
      updateUpcomingPeriod(data, subscriber);
    }
}

/** Fields of a subscription that only the server uses. */
type ServerOnlyTerms = 'planBilledShare' | 'planGrantedShare' | 'planPaymentRef';

/** The terms that are reset when a subscription ends. Rooms and desks are released separately. */
type TermsResetOnEnd =
  | ServerOnlyTerms
  | Exclude<
      keyof Subscription,
      'desks' | 'isSubscriptionPurchaseInProcess' | 'isSubscriptionPurchaseReported' | 'rooms'
    >;

/** Ends a subscription immediately, with everything that it includes. */
export function endSubscription(data: Data, subscriber: Subscriber) {
  removeExpiringBalances(data, subscriber);
  reduceUnusedCharges(data, subscriber);
  const payment = data.transactionsMoney.find(({ money }) => money.id && money.id === subscriber.planPaymentRef);
  if (payment) refundPayment(data, payment, getUnusedPlanShare(subscriber));
  endDraftPeriod(data, getPayerRef(subscriber));
  if (!isMembership(subscriber)) assignResourcesToCompany(data, subscriber, { rooms: [], desks: [] });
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
    planProratedPeriods: undefined,
    planPaymentRef: undefined,
    planTimezoneId: undefined,
    ...createPlanGoodsFields((goods) => [`bill${goods}Enabled`, false]),
    kisiGroupRef: null,
    kisiGroupSyncStatus: undefined,
    kisiGroupSyncError: undefined,
    saltoksAccessGroupRef: null,
    saltoksAccessGroupSyncStatus: undefined,
    saltoksAccessGroupSyncError: undefined,
  } satisfies Subscription & Pick<Subscriber, ServerOnlyTerms> & Record<TermsResetOnEnd, unknown>);
  updateUpcomingPeriod(data, subscriber);
}

/** Starts billing periods that are due, and ends expired subscriptions. */
export function renewSubscriptions(data: Data) {
  for (const subscriber of [...data.companies, ...data.memberships])
    if (isPeriodOver(subscriber)) renewSubscription(data, subscriber);
}

/** Whether the next period has to start, or the subscription has to end. */
function isPeriodOver(subscriber: Subscriber) {
  const { planDateEnd, planDateStart, planIntervalDateStart, planNextIntervalDateStart, planPeriod } = subscriber;
  const due = planIntervalDateStart ? (planNextIntervalDateStart ?? planDateEnd) : planDateStart;
  return Boolean(planPeriod && due) && Date.parse(due ?? '') <= Date.now();
}

function renewSubscription(data: Data, subscriber: Subscriber) {
  const current = Date.parse(subscriber.planIntervalDateStart ?? '') || 0;
  for (const period of listBillingPeriods(getBillingSchedule(data, subscriber))) {
    if (period.start > Date.now()) return;
    if (period.start > current) startPeriod(data, subscriber, period);
    if (!period.next && period.end <= Date.now()) endSubscription(data, subscriber);
  }
}

function startPeriod(data: Data, subscriber: Subscriber, period: BillingPeriod) {
  // Terms that were changed during the last period apply from now on. The first period may have been paid in advance.
  if (subscriber.planIntervalDateStart) subscriber.planIntervalTerms = undefined;
  const billedShare = addPeriodToInvoice(data, subscriber, period);
  removeExpiringBalances(data, subscriber);
  grantPeriodBalances(data, subscriber, 0, getGrantedShare(period, billedShare));
  Object.assign(subscriber, {
    planIntervalPeriod: subscriber.planPeriod,
    planIntervalDateStart: toIsoString(period.start),
    planIntervalDateEnd: toIsoString(period.end),
  } satisfies Subscription);
  updateUpcomingPeriod(data, subscriber);
}

/**
 * Raises the granted share of the current period. Grants the difference between the rounded totals, so that 0.3 and 0.7
 * of a period grant as much as a full one.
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

/** Removes the remaining credits and day passes of the last period. Keeps balances from before the first period. */
function removeExpiringBalances(data: Data, subscriber: Subscriber) {
  const { creditsBalanceExpiring = 0, dayPassesBalanceExpiring = 0, planIntervalDateStart } = subscriber;
  if (!planIntervalDateStart) return;
  changeExpiringBalances(data, subscriber, 'EXPIRATION', {
    credits: -creditsBalanceExpiring,
    dayPasses: -dayPassesBalanceExpiring,
  });
}

/** Changes the expiring credits and day passes, and adds the change to the histories. */
function changeExpiringBalances(
  data: Data,
  subscriber: Subscriber,
  event: 'EXPIRATION' | 'RENEWAL',
  { credits, dayPasses }: { credits: number; dayPasses: number },
) {
  const { id, organizationRef } = subscriber;
  const owner = isMembership(subscriber) ? { userRef: subscriber.userRef } : { companyRef: String(id) };
  const transaction = { date: toIsoString(Date.now()), organizationRef, ...owner };
  if (credits) {
    changeBalance(subscriber, 'creditsBalanceExpiring', credits);
    const type = `TRANSACTION_CREDITS_TYPE_MONTHLY_SUBSCRIPTION_${event}` as const;
    data.transactionsCredits.push({ ...transaction, id: createId(), type, amount: credits });
  }
  if (dayPasses) {
    changeBalance(subscriber, 'dayPassesBalanceExpiring', dayPasses);
    const type = `TRANSACTION_DAY_PASSES_TYPE_MONTHLY_SUBSCRIPTION_${event}` as const;
    data.transactionsDayPasses.push({ ...transaction, id: createId(), type, amount: dayPasses });
  }
}

function setSubscriptionTerms(data: Data, subscriber: Subscriber, terms: Subscription) {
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
