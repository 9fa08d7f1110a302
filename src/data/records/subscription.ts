import type { Desk } from './desk';
import type { CoveredGoods } from './goods';
import type { PlanAddon } from './planAddon';
import type { Room } from './room';

/** In percent. */
type Discounts = Partial<Record<`planDiscount${CoveredGoods}`, number>>;

/** What may be put on the invoice. */
type BilledGoods = Partial<Record<`bill${CoveredGoods}Enabled`, boolean>>;

/** What a member or company took of its plan when subscribing. Without a period there is no subscription. */
export interface Subscription extends Discounts, BilledGoods {
  subscriptionRef?: string | null;
  /** Absent for a subscription made to measure. */
  planRef?: string | null;
  planTitle?: string | null;
  planPeriod?: string | null;
  planPrice?: number;
  planWithAddonsPrice?: number;
  planAddons?: PlanAddon[];
  planCredits?: number | null;
  planDayPasses?: number;
  planDateStart?: string | null;
  planDateEnd?: string | null;
  planIntervalCredits?: number | null;
  planIntervalDateStart?: string | null;
  planIntervalDateEnd?: string | null;
  planIntervalPeriod?: string | null;
  planNextIntervalDateStart?: string | null;
  /** What counts in the period that runs, where something else was agreed on for the next. */
  planIntervalTerms?: PeriodTerms | null;
  planTimezoneId?: string;
  planTaxEnabled?: boolean;
  planTaxIsInclusive?: boolean;
  planTaxRate?: number;
  isSubscriptionPurchaseInProcess?: boolean;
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

/** What of a subscription waits for its next period when it changes. */
export type PeriodTerms = Required<Discounts> &
  Pick<
    Subscription,
    | 'planAddons'
    | 'planCredits'
    | 'planDayPasses'
    | 'planPrice'
    | 'planTaxEnabled'
    | 'planTaxIsInclusive'
    | 'planTaxRate'
    | 'planWithAddonsPrice'
  >;

/** An end that a subscription can have without a broken period. */
export interface SubscriptionCycle {
  /** How many periods it then has. */
  number: number;
  endDate: string;
}
