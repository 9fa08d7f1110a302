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

/** Percentage of a location's credits that can be spent at other locations. */
const SHAREABLE_CREDITS_PERCENT = 50;

/** A user's membership and its company. Both can pay for the user's purchases. */
export interface MembershipAndCompany {
  membership: Membership;
  company?: Company;
}

/** A company or member, with the internal fields of its subscription. */
export type Subscriber = (Company | Membership) & {
  /** Copied from the location when the subscription starts, so that later changes of the location don't affect it. */
  billingCycleAnchor?: Organization['billingCycleAnchor'];
  /** Number of billed periods, counted from the current or first one. May contain a fraction of a period. */
  planBilledShare?: number;
  /** Share of a full period's credits and day passes that the current period has granted. Absent for a full period. */
  planGrantedShare?: number;
  /** The payment that bought the plan. */
  planPaymentRef?: string;
};

export const isMembership = (payer: Company | Membership): payer is Membership => 'userRef' in payer;

/** Discounts and payment by invoice aren't available before the plan starts. */
const isPlanUpcoming = ({ planDateStart }: Subscriber) => Date.parse(planDateStart ?? '') > Date.now();

/** The current discount of the subscriber's plan, in percent. */
export function getDiscount(subscriber: Subscriber, goods: PlanGoods): number {
  return isPlanUpcoming(subscriber) ? 0 : (getCurrentTerms(subscriber)[`planDiscount${goods}`] ?? 0);
}

/** Whether the subscriber's plan currently allows payment by invoice. */
export const canPayByInvoice = (subscriber: Subscriber, goods: PlanGoods) =>
  Boolean(subscriber[`bill${goods}Enabled`]) && !isPlanUpcoming(subscriber);

/**
 * Lists the memberships and companies that can pay for a user, starting with those of the given location. Includes
 * nonmembers who still have credits or day passes.
 */
export function listPayersOfUser(
  data: Data,
  organizationRef: string,
  userRef: string | undefined,
): MembershipAndCompany[] {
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

/** Returns the payers of a membership. Without a `membershipId`, returns those of the location. */
export function findPayersOfUser(data: Data, organizationRef: string, userRef: string, membershipId: unknown) {
  return listPayersOfUser(data, organizationRef, userRef).find(({ membership }) =>
    membershipId ? String(membership.id) === parseId(membershipId) : membership.organizationRef === organizationRef,
  );
}

/** The credits that a payer can spend at a location. Only a part of them counts at other locations. */
export function getSpendableCredits({ organizationRef, creditsBalance = 0 }: Membership | Company, spentAt: string) {
  const percent = organizationRef === spentAt ? 100 : SHAREABLE_CREDITS_PERCENT;
  return { percent, credits: getPriceCredits((creditsBalance * percent) / 100) };
}

export const isCompanyPaying = (paymentType: string) => Boolean(findPaymentType(paymentType)?.isCompanyPaying);

/** A payment with credits or day passes. */
interface BalancePayment {
  organizationRef: string;
  /** The user for whom something was bought. */
  userRef: string;
  paymentType: string;
  transaction?: Transaction;
}

/** Returns the owner of the balance that paid, even if the user has left the company or location since. */
export function findBalanceOwner(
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

/** Adds day passes to a balance, or deducts them. Throws if there aren't enough. */
export function addDayPasses(payer: Membership | Company | undefined, amount: number) {
  if (!payer || !changeBalance(payer, 'dayPassesBalanceExpiring', amount))
    throw new RequestError(EXCEPTION_BOOKING_DAY_PASSES_BALANCE_INVALID, 'Not enough day passes.');
}

/** The credits that a purchase has cost, and how many of them would have expired. */
type SpentCredits = NonNullable<Transaction['credits']> & { amountExpiring?: number };

/**
 * Charges a price in credits, starting with those that expire. If the purchase was paid before (`spent`), only the
 * difference is charged or refunded: a price of 0 refunds everything. Refunded credits don't expire if the payer has no
 * subscription any more.
 */
export function chargeCredits(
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

/** The parts of a balance that change independently. */
export type BalanceField = 'creditsBalanceExpiring' | 'creditsBalancePermanent' | 'dayPassesBalanceExpiring';

/** Adds an amount to a part of a balance. Returns false and changes nothing if the balance is too low. */
export function changeBalance(payer: Membership | Company, part: BalanceField, amount: number): boolean {
  const total = part === 'dayPassesBalanceExpiring' ? 'dayPassesBalance' : 'creditsBalance';
  const left = getPriceCredits((payer[part] ?? 0) + amount);
  if (left < 0 && amount < 0) return false;
  Object.assign(payer, { [part]: left, [total]: getPriceCredits((payer[total] ?? 0) + amount) });
  return true;
}
