import type { Desk } from './desk';
import type { PlanAddon } from './planAddon';
import type { Room } from './room';

/** What is discounted by a plan, in percent. */
type Discounts = {
  [Purchase in 'RoomBooking' | 'DeskBooking' | 'Event' | 'Service' | 'Credits' as `planDiscount${Purchase}`]?: number;
};

/** What may be put on the invoice. */
type BilledPurchases = {
  [Purchase in 'RoomBooking' | 'DeskBooking' | 'Event' | 'Service' | 'Credits' as `bill${Purchase}Enabled`]?: boolean;
};

/** What a member or company took of its plan when subscribing. Without a period there is no subscription. */
export interface Subscription extends Discounts, BilledPurchases {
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

/** An end that a subscription can have without a broken period. */
export interface SubscriptionCycle {
  /** How many periods it then has. */
  number: number;
  endDate: string;
}
