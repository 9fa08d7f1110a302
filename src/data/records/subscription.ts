import type { Desk } from './desk';
import type { PlanGoods } from './goods';
import type { PlanAddon } from './planAddon';
import type { Room } from './room';

/** In percent. */
type Discounts = Partial<Record<`planDiscount${PlanGoods}`, number>>;

/** Goods that can be put on the invoice. */
type BillingSwitches = Partial<Record<`bill${PlanGoods}Enabled`, boolean>>;

/** Terms for a billing period: the plan, its price, and what it includes. */
export interface PeriodTerms extends Discounts {
  /** Undefined for a subscription with individual terms. */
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

/** Terms that are prorated for a partial billing period. */
export type ProratedTerms = Pick<
  PeriodTerms,
  'planAddons' | 'planCredits' | 'planDayPasses' | 'planPrice' | 'planWithAddonsPrice'
>;

/**
 * The subscription of a member or company, with its own copy of the plan's terms. They apply from the next billing
 * period on, and to the current one if it isn't paid yet. Without `planPeriod`, there is no subscription.
 */
export interface Subscription extends PeriodTerms, BillingSwitches {
  subscriptionRef?: string | null;
  planPeriod?: string | null;
  planDateStart?: string | null;
  planDateEnd?: string | null;
  /** Credits of the current billing period, or of the first one before it starts. */
  planIntervalCredits?: number | null;
  planIntervalDateStart?: string | null;
  planIntervalDateEnd?: string | null;
  planIntervalPeriod?: string | null;
  planNextIntervalDateStart?: string | null;
  /** Terms of the billing period that is paid: the current one, or the first one if it was paid before its start. */
  planIntervalTerms?: PeriodTerms | null;
  /**
   * Prorated terms of the current and the next billing period, or of the first two before the subscription starts.
   * Undefined if both are full periods.
   */
  planProratedPeriods?: ProratedTerms[] | null;
  planTimezoneId?: string;
  isSubscriptionPurchaseInProcess?: boolean;
  /** Whether the payment provider has reported the payment, but the server hasn't confirmed it yet. Set by the app. */
  isSubscriptionPurchaseReported?: boolean;
  kisiGroupRef?: number | null;
  kisiGroupSyncStatus?: string;
  kisiGroupSyncError?: string;
  saltoksAccessGroupRef?: string | null;
  saltoksAccessGroupSyncStatus?: string;
  saltoksAccessGroupSyncError?: string;
  /** Rooms and desks that are assigned to the company with its subscription. */
  rooms?: Pick<Room, 'id' | 'title'>[];
  desks?: Pick<Desk, 'id' | 'title'>[];
}

/** A date on which a subscription can end without a partial billing period. */
export interface SubscriptionCycle {
  /** Number of billing periods until then. */
  number: number;
  endDate: string;
}
