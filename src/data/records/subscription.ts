import type { Desk } from './desk';
import type { PlanGoods } from './goods';
import type { PlanAddon } from './planAddon';
import type { Room } from './room';

/** In percent. */
type Discounts = Partial<Record<`planDiscount${PlanGoods}`, number>>;

/** What may be put on the invoice. */
type BilledGoods = Partial<Record<`bill${PlanGoods}Enabled`, boolean>>;

/** What is agreed on for a period: the plan with its name, what it costs, and what it grants. */
export interface PeriodTerms extends Discounts {
  /** Absent for a subscription made to measure. */
  planRef?: string | null;
  planTitle?: string | null;
  planPrice?: number;
  planWithAddonsPrice?: number;
  planAddons?: PlanAddon[];
  planCredits?: number | null;
  planDayPasses?: number;
  planTaxEnabled?: boolean;
  planTaxIsInclusive?: boolean;
  planTaxRate?: number;
}

/** The terms that are prorated in a shortened period. */
export type ProratedTerms = Pick<
  PeriodTerms,
  'planAddons' | 'planCredits' | 'planDayPasses' | 'planPrice' | 'planWithAddonsPrice'
>;

/**
 * What a member or company took of its plan when subscribing. Without a period there is no subscription. Its own terms
 * count from the next period on, and in any that isn't paid yet.
 */
export interface Subscription extends PeriodTerms, BilledGoods {
  subscriptionRef?: string | null;
  planPeriod?: string | null;
  planDateStart?: string | null;
  planDateEnd?: string | null;
  /** The credits that the running period grants, or the first one until it begins. */
  planIntervalCredits?: number | null;
  planIntervalDateStart?: string | null;
  planIntervalDateEnd?: string | null;
  planIntervalPeriod?: string | null;
  planNextIntervalDateStart?: string | null;
  /** The terms of the period that is paid: the one that runs, or the first, if that is billed before it begins. */
  planIntervalTerms?: PeriodTerms | null;
  /** What the running period costs and grants, or the first one until it begins. Absent for a full period. */
  planProratedTerms?: ProratedTerms | null;
  planTimezoneId?: string;
  isSubscriptionPurchaseInProcess?: boolean;
  /** The payment provider has reported the payment, but the server has yet to confirm it. Set by the app. */
  isSubscriptionPurchaseReported?: boolean;
  kisiGroupRef?: number | null;
  kisiGroupSyncStatus?: string;
  kisiGroupSyncError?: string;
  saltoksAccessGroupRef?: string | null;
  saltoksAccessGroupSyncStatus?: string;
  saltoksAccessGroupSyncError?: string;
  /** Given to a company with its subscription. */
  rooms?: Pick<Room, 'id' | 'title'>[];
  desks?: Pick<Desk, 'id' | 'title'>[];
}

/** An end that a subscription can have without a broken period. */
export interface SubscriptionCycle {
  /** How many periods it then has. */
  number: number;
  endDate: string;
}
