import { EXCEPTION_ORGANIZATION_NOT_FOUND } from '@/data/api/exceptions';
import { getPriceRoundedToCurrencyFraction, getSumRounded } from '@/data/helpers/prices';
import { getSortedByTitle } from '@/data/helpers/sorting';
import { BILL_ITEM_TYPE_PLAN, BILL_ITEM_TYPE_PLAN_ADDON, type BillItem } from '@/data/records/billItem';
import type { Company } from '@/data/records/company';
import type { Membership } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import type { Subscription } from '@/data/records/subscription';
import { type BillingCycle, type BillingPeriod, findBillingPeriod, listBillingPeriods } from './billingPeriods';
import type { Data } from './data/data';
import { addToInvoice } from './invoices';
import { replaceExpiring } from './payers';
import { sumUp } from './quotes';
import { findRecord } from './records';
import { assignResources } from './resources';
import { createId } from './secrets';

/** Who has a subscription. It keeps its billing days, also when the location sets others for later ones. */
export type Subscriber = (Company | Membership) & Pick<Organization, 'billingCycleAnchor'>;

/** The terms without which there is none. */
type Terms = Subscription & Required<Pick<Subscription, 'planPeriod' | 'planDateStart'>>;

/**
 * Gives a company or a member a subscription. What it grants is there at once, or when its first day comes.
 * One that starts in the past has no earlier periods.
 */
export function subscribe(
  data: Data,
  subscriber: Subscriber,
  terms: Terms,
  { isFirstPeriodPaid = false }: { isFirstPeriodPaid?: boolean } = {},
) {
  const { billingCycleAnchor, timezoneId } = findLocation(data, subscriber);
  Object.assign(subscriber, { subscriptionRef: createId(), planTimezoneId: timezoneId, billingCycleAnchor });
  setTerms(data, subscriber, terms);
  const period = findBillingPeriod(getBillingCycle(data, subscriber), Date.now());
  if (!period) return;
  if (isFirstPeriodPaid) subscriber.planIntervalDateEnd = toText(period.end);
  if (period.start <= Date.now()) startPeriod(data, subscriber, period);
  else subscriber.planNextIntervalDateStart = period.next ? toText(period.start) : undefined;
}

/** Changes the terms of a subscription. What it grants and costs counts from the next period. */
export function changeSubscription(data: Data, subscriber: Subscriber, terms: Subscription) {
  const paidUntil = Date.parse(subscriber.planIntervalDateEnd ?? '');
  setTerms(data, subscriber, terms);
  const cycle = getBillingCycle(data, subscriber);
  const period = findBillingPeriod(cycle, Date.now());
  if (!period) return;
  if (!subscriber.planIntervalDateStart) {
    subscriber.planNextIntervalDateStart = period.next ? toText(period.start) : undefined;
    if (paidUntil) subscriber.planIntervalDateEnd = toText(period.end);
    return;
  }
  subscriber.planNextIntervalDateStart = period.next ? toText(period.next) : undefined;
  if (period.end <= paidUntil) return;
  // It was to end within this period, and doesn't any more.
  const paid = findBillingPeriod({ ...cycle, end: paidUntil }, period.start);
  subscriber.planIntervalDateEnd = toText(period.end);
  addPeriodToInvoice(data, subscriber, { ...period, share: period.share - (paid?.share ?? 0) });
}

/** Ends a subscription at once, with all that it grants. */
export function unsubscribe(data: Data, subscriber: Subscriber) {
  replaceGrants(data, subscriber, { credits: 0, dayPasses: 0 });
  if (!isMember(subscriber)) assignResources(data, subscriber, { rooms: [], desks: [] });
  Object.assign(subscriber, {
    subscriptionRef: null,
    planRef: null,
    planTitle: null,
    planPeriod: null,
    planPrice: undefined,
    planWithAddonsPrice: undefined,
    planAddons: [],
    planCredits: null,
    planDayPasses: undefined,
    planDateStart: null,
    planDateEnd: null,
    planIntervalCredits: undefined,
    planIntervalDateStart: undefined,
    planIntervalDateEnd: undefined,
    planIntervalPeriod: undefined,
    planNextIntervalDateStart: undefined,
    planDiscountRoomBooking: 0,
    planDiscountDeskBooking: 0,
    planDiscountEvent: 0,
    planDiscountService: 0,
    planDiscountCredits: 0,
    billRoomBookingEnabled: false,
    billDeskBookingEnabled: false,
    billEventEnabled: false,
    billServiceEnabled: false,
    billCreditsEnabled: false,
    kisiGroupRef: null,
    saltoksAccessGroupRef: null,
  } satisfies Subscription);
}

/** Starts the billing periods whose day has come, and ends what is over. */
export function renewSubscriptions(data: Data) {
  for (const subscriber of [...data.companies, ...data.memberships]) if (isDue(subscriber)) renew(data, subscriber);
}

/** The period starts next, or the subscription ends. */
function isDue(subscriber: Subscriber) {
  const { planDateEnd, planDateStart, planIntervalDateStart, planNextIntervalDateStart, planPeriod } = subscriber;
  const due = planIntervalDateStart ? (planNextIntervalDateStart ?? planDateEnd) : planDateStart;
  return Boolean(planPeriod && due) && Date.parse(due ?? '') <= Date.now();
}

function renew(data: Data, subscriber: Subscriber) {
  const current = Date.parse(subscriber.planIntervalDateStart ?? '') || 0;
  for (const period of listBillingPeriods(getBillingCycle(data, subscriber))) {
    if (period.start > Date.now()) return;
    if (period.start > current) startPeriod(data, subscriber, period);
    if (!period.next && period.end <= Date.now()) unsubscribe(data, subscriber);
  }
}

function startPeriod(data: Data, subscriber: Subscriber, period: BillingPeriod) {
  const { planCredits, planDayPasses, planIntervalDateEnd, planPeriod } = subscriber;
  // Who bought a plan has paid for the first period, also where that comes later.
  const isPaid = planIntervalDateEnd && Date.parse(planIntervalDateEnd) >= period.end;
  replaceGrants(data, subscriber, { credits: planCredits ?? 0, dayPasses: planDayPasses ?? 0 });
  Object.assign(subscriber, {
    planIntervalPeriod: planPeriod,
    planIntervalCredits: planCredits,
    planIntervalDateStart: toText(period.start),
    planIntervalDateEnd: toText(period.end),
    planNextIntervalDateStart: period.next ? toText(period.next) : undefined,
  } satisfies Subscription);
  if (!isPaid) addPeriodToInvoice(data, subscriber, period);
}

/** Takes what is left of the last period's credits and day passes, and gives new ones. The histories tell of both. */
function replaceGrants(data: Data, subscriber: Subscriber, grants: { credits: number; dayPasses: number }) {
  const { creditsBalanceExpiring = 0, dayPassesBalanceExpiring = 0, organizationRef } = subscriber;
  replaceExpiring(subscriber, grants);

  const owner = isMember(subscriber) ? { userRef: subscriber.userRef } : { companyRef: subscriber.id };
  const describe = (amount: number) => ({
    id: createId(),
    date: toText(Date.now()),
    organizationRef,
    ...owner,
    amount,
  });
  const changes = [
    { event: 'EXPIRATION', credits: -creditsBalanceExpiring, dayPasses: -dayPassesBalanceExpiring },
    { event: 'RENEWAL', ...grants },
  ] as const;
  for (const { credits, dayPasses, event } of changes) {
    if (credits)
      data.transactionsCredits.push({
        ...describe(credits),
        type: `TRANSACTION_CREDITS_TYPE_MONTHLY_SUBSCRIPTION_${event}`,
      });
    if (dayPasses)
      data.transactionsDayPasses.push({
        ...describe(dayPasses),
        type: `TRANSACTION_DAY_PASSES_TYPE_MONTHLY_SUBSCRIPTION_${event}`,
      });
  }
}

/** Puts a period on the invoice, with a line for each add-on. */
function addPeriodToInvoice(data: Data, subscriber: Subscriber, { start, end, share }: BillingPeriod) {
  const organization = findLocation(data, subscriber);
  if (!organization.chargeCardEnabled) return;
  const payer = isMember(subscriber) ? { membershipRef: String(subscriber.id) } : { companyRef: subscriber.id };
  const add = (type: string, fullPrice: number, describe: (period: BillItem['plan']) => Partial<BillItem>) => {
    const price = getShareOfPrice(organization, fullPrice, share);
    if (!price.moneyAmount) return;
    const { currencyCode, moneyAmount: amount, moneyGrossAmount: grossAmount = 0, taxIsInclusive, taxRate } = price;
    const line = { id: createId(), type, amount, grossAmount, currencyCode, taxIsInclusive, taxRate };
    addToInvoice(data, organization, payer, {
      ...line,
      ...describe({ startDate: toText(start), endDate: toText(end) }),
    });
  };
  const { planAddons = [], planPrice = 0, planTitle } = subscriber;
  add(BILL_ITEM_TYPE_PLAN, planPrice, (period) => ({ plan: { ...period, title: planTitle ?? '' } }));
  for (const { amount, title } of planAddons)
    add(BILL_ITEM_TYPE_PLAN_ADDON, amount, (period) => ({ planAddon: { ...period, title } }));
}

/** What a period costs that is shorter than the others. */
export const getShareOfPrice = (organization: Organization, price: number, share: number) =>
  sumUp(organization, { money: getPriceRoundedToCurrencyFraction(price * share, organization.currencyCode) }, 1);

function setTerms(data: Data, subscriber: Subscriber, terms: Subscription) {
  const { taxEnabled, taxIsInclusive, taxRate } = findLocation(data, subscriber);
  const { planPrice = 0, planAddons = [] } = { ...subscriber, ...terms };
  Object.assign(subscriber, terms, {
    planPrice,
    planAddons: getSortedByTitle(planAddons.map((addon) => ({ ...addon, taxEnabled, taxIsInclusive, taxRate }))),
    planWithAddonsPrice: getSumRounded(planAddons.reduce((sum, { amount }) => sum + amount, planPrice)),
    planTaxEnabled: taxEnabled,
    planTaxIsInclusive: taxIsInclusive,
    planTaxRate: taxRate,
  } satisfies Subscription);
}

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

const isMember = (subscriber: Subscriber): subscriber is Membership => 'userRef' in subscriber;

const toText = (timestamp: number) => new Date(timestamp).toISOString();

const findLocation = (data: Data, { organizationRef }: Subscriber) =>
  findRecord(data.organizations, organizationRef, EXCEPTION_ORGANIZATION_NOT_FOUND);
