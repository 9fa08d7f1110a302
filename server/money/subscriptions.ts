import { EXCEPTION_ORGANIZATION_NOT_FOUND } from '@/data/api/exceptions';
import { getPriceCredits, getPriceRoundedToCurrencyFraction, getSumRounded } from '@/data/helpers/prices';
import { getSortedByTitle } from '@/data/helpers/sorting';
import { BILL_ITEM_TYPE_PLAN, BILL_ITEM_TYPE_PLAN_ADDON, type BillItemUpcoming } from '@/data/records/billItem';
import type { Company } from '@/data/records/company';
import { coveredFields } from '@/data/records/goods';
import type { Membership } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import type { Subscription } from '@/data/records/subscription';
import { type BillingCycle, type BillingPeriod, findBillingPeriod, listBillingPeriods } from '../billingPeriods';
import type { Data } from '../data/data';
import { findRecord } from '../records';
import { assignResources } from '../resources';
import { createId } from '../secrets';
import { addLine, foretellItems, type InvoicePayer, openActiveInvoice, openPrepaidInvoice } from './invoices';
import { changeBalance } from './payers';
import { sumUp } from './quotes';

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
  { isFirstPeriodPaid = false, ...days }: { isFirstPeriodPaid?: boolean; billingCycleAnchor?: string } = {},
) {
  const { timezoneId, billingCycleAnchor } = { ...findLocation(data, subscriber), ...days };
  Object.assign(subscriber, { subscriptionRef: createId(), planTimezoneId: timezoneId, billingCycleAnchor });
  setTerms(data, subscriber, terms);
  const period = findBillingPeriod(getBillingCycle(data, subscriber), Date.now());
  if (!period) return;
  if (isFirstPeriodPaid) subscriber.planIntervalDateEnd = toText(period.end);
  if (period.start <= Date.now()) startPeriod(data, subscriber, period);
  else subscriber.planNextIntervalDateStart = period.next ? toText(period.start) : undefined;
  foretell(data, subscriber);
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
  } else {
    subscriber.planNextIntervalDateStart = period.next ? toText(period.next) : undefined;
    if (period.end > paidUntil) {
      // It was to end within this period, and doesn't any more.
      const paid = findBillingPeriod({ ...cycle, end: paidUntil }, period.start);
      const rest = { ...period, share: period.share - (paid?.share ?? 0) };
      subscriber.planIntervalDateEnd = toText(period.end);
      billPeriod(data, subscriber, rest);
      grantShare(data, subscriber, rest);
    }
  }
  foretell(data, subscriber);
}

/**
 * After a location has changed its taxes, or turned invoicing on or off: that counts for the periods to come, too, and
 * shows on the drafts that are going to bill them.
 */
export function changeBilling(data: Data, organizationRef: string) {
  for (const subscriber of [...data.companies, ...data.memberships])
    if (subscriber.organizationRef === organizationRef && subscriber.planPeriod) {
      setTerms(data, subscriber, {});
      foretell(data, subscriber);
    }
}

/** Ends a subscription at once, with all that it grants. */
export function unsubscribe(data: Data, subscriber: Subscriber) {
  expireGrants(data, subscriber);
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
    ...coveredFields((goods) => [`planDiscount${goods}`, 0]),
    ...coveredFields((goods) => [`bill${goods}Enabled`, false]),
    kisiGroupRef: null,
    saltoksAccessGroupRef: null,
  } satisfies Subscription);
  foretell(data, subscriber);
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
  const { planCredits, planIntervalDateStart, planPeriod } = subscriber;
  if (!isPaid(subscriber, period)) billPeriod(data, subscriber, period);
  // What somebody had before they had a plan stays.
  if (planIntervalDateStart) expireGrants(data, subscriber);
  grantShare(data, subscriber, period);
  Object.assign(subscriber, {
    planIntervalPeriod: planPeriod,
    planIntervalCredits: planCredits,
    planIntervalDateStart: toText(period.start),
    planIntervalDateEnd: toText(period.end),
    planNextIntervalDateStart: period.next ? toText(period.next) : undefined,
  } satisfies Subscription);
  foretell(data, subscriber);
}

/** Who bought a plan has paid for the first period, also where that comes later. */
const isPaid = ({ planIntervalDateEnd }: Subscriber, { end }: BillingPeriod) =>
  Date.parse(planIntervalDateEnd ?? '') >= end;

/** A period that is shorter than the others grants as much less as it costs. */
function grantShare(data: Data, subscriber: Subscriber, { share }: Pick<BillingPeriod, 'share'>) {
  const { planCredits, planDayPasses = 0 } = subscriber;
  changeGrants(data, subscriber, 'RENEWAL', {
    credits: getPriceCredits((planCredits ?? 0) * share),
    dayPasses: Math.round(planDayPasses * share),
  });
}

/** Takes what is left of the last period's credits and day passes. */
function expireGrants(data: Data, subscriber: Subscriber) {
  const { creditsBalanceExpiring = 0, dayPassesBalanceExpiring = 0 } = subscriber;
  changeGrants(data, subscriber, 'EXPIRATION', {
    credits: -creditsBalanceExpiring,
    dayPasses: -dayPassesBalanceExpiring,
  });
}

/** The histories tell of it, too. */
function changeGrants(
  data: Data,
  subscriber: Subscriber,
  event: 'EXPIRATION' | 'RENEWAL',
  { credits, dayPasses }: { credits: number; dayPasses: number },
) {
  const { id, organizationRef } = subscriber;
  const owner = isMember(subscriber) ? { userRef: subscriber.userRef } : { companyRef: String(id) };
  const movement = { date: toText(Date.now()), organizationRef, ...owner };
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

const getPayer = (subscriber: Subscriber): InvoicePayer =>
  isMember(subscriber) ? { membershipRef: String(subscriber.id) } : { companyRef: subscriber.id };

/**
 * The invoice that bills the next period, as that starts: the one with the charges of the period before, or one of its
 * own for the first.
 */
const openInvoice = (data: Data, subscriber: Subscriber) =>
  (subscriber.planIntervalDateStart ? openActiveInvoice : openPrepaidInvoice)(
    data,
    findLocation(data, subscriber),
    getPayer(subscriber),
  );

/** Puts a period on the invoice. The first one is issued at once. */
function billPeriod(data: Data, subscriber: Subscriber, period: BillingPeriod) {
  const lines = listLines(data, subscriber, period);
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
  const lines = period && !isPaid(subscriber, period) ? listLines(data, subscriber, period) : [];
  foretellItems(data, getPayer(subscriber), lines, lines.length > 0 ? openInvoice(data, subscriber) : undefined);
}

/** What a period costs, with a line for each add-on. */
function listLines(data: Data, subscriber: Subscriber, { start, end, share }: BillingPeriod): BillItemUpcoming[] {
  const organization = findLocation(data, subscriber);
  if (!organization.chargeCardEnabled) return [];
  const { planAddons = [], planPrice = 0, planTitle } = subscriber;
  const price = (fullPrice: number) => {
    const { currencyCode, moneyAmount, moneyGrossAmount = 0, ...tax } = getShareOfPrice(organization, fullPrice, share);
    const { taxIsInclusive, taxRate } = tax;
    return { amount: moneyAmount, grossAmount: moneyGrossAmount, currencyCode, taxIsInclusive, taxRate };
  };
  const describe = (title: string) => ({ title, startDate: toText(start), endDate: toText(end) });
  const lines: BillItemUpcoming[] = [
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
