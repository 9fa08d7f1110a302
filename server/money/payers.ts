import {
  EXCEPTION_BOOKING_CREDITS_BALANCE_INVALID,
  EXCEPTION_BOOKING_DAY_PASSES_BALANCE_INVALID,
} from '@/data/api/exceptions';
import { isSameId } from '@/data/comparison/ids';
import { getPriceCredits } from '@/data/money/prices';
import { getCurrentTerms } from '@/data/money/subscriptionTerms';
import type { Company } from '@/data/records/company';
import type { PlanGoods } from '@/data/records/goods';
import type { Membership } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import { findPaymentType } from '@/data/records/paymentKinds';
import type { Transaction } from '@/data/records/transaction';
import { findMembershipOfUser } from '../access';
import type { Data } from '../data/data';
import { parseId } from '../records';
import { RequestError } from '../requestError';

/** Of the credits that belong to one location, the share that may be spent at the others. */
const SHAREABLE_CREDITS_PERCENT = 50;

/** Who can pay for what a person buys: one of their memberships, or the company that it belongs to. */
export interface Payers {
  membership: Membership;
  company?: Company;
}

/** Who has a subscription. */
export type Subscriber = (Company | Membership) & {
  /** It keeps its billing days, also when the location sets others for later ones. */
  billingCycleAnchor?: Organization['billingCycleAnchor'];
  /** How many periods are billed from the one on that runs, or from the first: parts of them, too. */
  planBilledShare?: number;
  /** Share of a full period that the running one has granted. Absent for a full period. */
  planGrantedShare?: number;
  /** With which payment the plan was bought, until it begins. */
  planPaymentRef?: string;
};

export const isMember = (payer: Company | Membership): payer is Membership => 'userRef' in payer;

/** A plan that begins later makes nothing cheaper yet, and opens no invoice. */
const isPlanUpcoming = ({ planDateStart }: Subscriber) => Date.parse(planDateStart ?? '') > Date.now();

/** What somebody's plan takes off a price at this moment, in percent. */
export function getDiscount(subscriber: Subscriber, goods: PlanGoods): number {
  return isPlanUpcoming(subscriber) ? 0 : (getCurrentTerms(subscriber)[`planDiscount${goods}`] ?? 0);
}

/** Whether somebody's plan lets them pay for something by invoice at this moment. */
export const canPayByInvoice = (subscriber: Subscriber, goods: PlanGoods) =>
  Boolean(subscriber[`bill${goods}Enabled`]) && !isPlanUpcoming(subscriber);

/**
 * All that can pay for a person. Those of the location where something is bought come first. Who has left a location may
 * spend what is left of their balances there.
 */
export function listPayers(data: Data, organizationRef: string, userRef: string | undefined): Payers[] {
  const isHere = (membership: Membership) => Number(membership.organizationRef === organizationRef);
  return data.memberships
    .filter((membership) => membership.userRef === userRef)
    .filter(({ creditsBalance, dayPassesBalance, type }) => type === 'member' || creditsBalance || dayPassesBalance)
    .sort((one, other) => isHere(other) - isHere(one))
    .map((membership) => ({
      membership,
      company: data.companies.find(({ id, deleteDate }) => id === membership.companyRef && !deleteDate),
    }));
}

/** The payers that a request names by their membership, or else those of the location. */
export function findPayers(data: Data, organizationRef: string, userRef: string, membershipId: unknown) {
  return listPayers(data, organizationRef, userRef).find(({ membership }) =>
    membershipId ? String(membership.id) === parseId(membershipId) : membership.organizationRef === organizationRef,
  );
}

/** What may be spent at a location of the credits that belong to this one or another. */
export function getSpendableCredits({ organizationRef, creditsBalance = 0 }: Membership | Company, spentAt: string) {
  const percent = organizationRef === spentAt ? 100 : SHAREABLE_CREDITS_PERCENT;
  return { percent, credits: getPriceCredits((creditsBalance * percent) / 100) };
}

export const isCompanyPaying = (paymentType: string) => Boolean(findPaymentType(paymentType)?.isCompanyPaying);

/** A payment with a balance. */
interface BalancePayment {
  organizationRef: string;
  /** Who bought something with it. */
  userRef: string;
  paymentType: string;
  transaction?: Transaction;
}

/** Whose balance paid, also when they have left the company or the location since. */
export function findBalancePayer(
  data: Data,
  { organizationRef, userRef, paymentType, transaction = {} }: BalancePayment,
): Membership | Company | undefined {
  const { credits, dayPasses } = transaction;
  const membership = credits?.membership
    ? data.memberships.find(({ id }) => isSameId(id, credits.membership?.id))
    : findMembershipOfUser(data, organizationRef, userRef);
  if (!isCompanyPaying(paymentType)) return membership;
  const companyRef = (credits ?? dayPasses)?.company?.id ?? membership?.companyRef;
  return data.companies.find(({ id }) => id === companyRef);
}

/** Adds to the day passes of who pays, or takes from them what is there. */
export function changeDayPasses(payer: Membership | Company | undefined, amount: number) {
  if (!payer || !changeBalance(payer, 'dayPassesBalanceExpiring', amount))
    throw new RequestError(EXCEPTION_BOOKING_DAY_PASSES_BALANCE_INVALID, 'Not enough day passes.');
}

/** What a purchase cost in credits; beside what its record tells, how many of them would have lapsed. */
type SpentCredits = NonNullable<Transaction['credits']> & { amountExpiring?: number };

/**
 * Takes the price of a purchase, first from the credits that lapse. For one that was paid before it takes or gives back
 * the difference: with a price of 0 all of them return to where they came from. Without a plan there is no period with
 * which they could lapse: what comes back stays then.
 */
export function payCredits(
  payer: Membership | Company | undefined,
  spentAt: string,
  price: number,
  spent: SpentCredits = { amount: 0 },
): SpentCredits {
  const returned = Math.abs(spent.amount);
  if (!payer || getPriceCredits(getSpendableCredits(payer, spentAt).credits + returned) < price)
    throw new RequestError(EXCEPTION_BOOKING_CREDITS_BALANCE_INVALID, 'Not enough credits.');
  const returnedExpiring = payer.planIntervalDateStart ? (spent.amountExpiring ?? 0) : 0;
  const available = (payer.creditsBalanceExpiring ?? 0) + returnedExpiring;
  const amountExpiring = Math.min(available, price);
  const balance = getPriceCredits((payer.creditsBalance ?? 0) + returned - price);
  const expiring = getPriceCredits(available - amountExpiring);
  Object.assign(payer, {
    creditsBalance: balance,
    creditsBalanceExpiring: expiring,
    creditsBalancePermanent: getPriceCredits(balance - expiring),
  });
  return { ...spent, amount: -price, amountExpiring };
}

/** What administrators give and take, and what is bought, goes to one part of a balance. */
export type BalancePart = 'creditsBalanceExpiring' | 'creditsBalancePermanent' | 'dayPassesBalanceExpiring';

/** Adds to a part of a balance; gives false, and changes nothing, where there is not as much to take. */
export function changeBalance(payer: Membership | Company, part: BalancePart, amount: number): boolean {
  const total = part === 'dayPassesBalanceExpiring' ? 'dayPassesBalance' : 'creditsBalance';
  const left = getPriceCredits((payer[part] ?? 0) + amount);
  if (left < 0 && amount < 0) return false;
  Object.assign(payer, { [part]: left, [total]: getPriceCredits((payer[total] ?? 0) + amount) });
  return true;
}
