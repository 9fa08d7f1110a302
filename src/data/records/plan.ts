import type { PlanGoods } from './goods';

export const DAY = 'DAY';
export const WEEK = 'WEEK';
export const MONTH = 'MONTH';
export const THREE_MONTHS = 'THREE_MONTHS';
export const SIX_MONTHS = 'SIX_MONTHS';
export const YEAR = 'YEAR';

/** Billing periods in the order of the select options. */
export const PLAN_PERIODS_ARRAY = [DAY, WEEK, MONTH, THREE_MONTHS, SIX_MONTHS, YEAR] as const;

export type PlanPeriod = (typeof PLAN_PERIODS_ARRAY)[number];

/** In percent. */
type Discounts = Partial<Record<`discount${PlanGoods}`, number>>;

/** A membership plan for sale. Subscriptions copy its terms, so later changes don't affect them. */
export interface Plan extends Discounts {
  id: string;
  organizationRef: string;
  title: string;
  description?: string;
  /** Can't be changed after the plan was created. */
  period: PlanPeriod;
  /** Price per period, excluding tax. */
  price: number;
  /** Granted at the start of each period, like `dayPasses`; expire at its end. */
  credits: number;
  dayPasses: number;
  /** Whether users can buy the plan themselves. */
  selfSignupEnabled: boolean;
  kisiGroupRef?: number | null;
  saltoksAccessGroupRef?: string | null;
  createDate: string;
}
