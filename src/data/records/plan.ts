import type { CoveredGoods } from './goods';

export const DAY = 'DAY';
export const WEEK = 'WEEK';
export const MONTH = 'MONTH';
export const THREE_MONTHS = 'THREE_MONTHS';
export const SIX_MONTHS = 'SIX_MONTHS';
export const YEAR = 'YEAR';

/** The billing periods, in the order in which pickers list them. */
export const PLAN_PERIODS_ARRAY = [DAY, WEEK, MONTH, THREE_MONTHS, SIX_MONTHS, YEAR] as const;

export type PlanPeriod = (typeof PLAN_PERIODS_ARRAY)[number];

/** In percent. */
type Discounts = Partial<Record<`discount${CoveredGoods}`, number>>;

/** Terms on which a location sells memberships. A subscription copies them; later edits leave it alone. */
export interface Plan extends Discounts {
  id: string;
  organizationRef: string;
  title: string;
  description?: string;
  /** Fixed once the plan exists. */
  period: PlanPeriod;
  /** For one period, before tax. */
  price: number;
  /** Both are granted at the start of each period, and lapse with it. */
  credits: number;
  dayPasses: number;
  /** People may buy the plan themselves. */
  selfSignupEnabled: boolean;
  kisiGroupRef?: number | null;
  saltoksAccessGroupRef?: string | null;
  createDate: string;
}
