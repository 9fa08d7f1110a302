import { createPlanGoodsFields } from '@/data/records/goods';
import type { Plan } from '@/data/records/plan';
import type { PeriodTerms, Subscription } from '@/data/records/subscription';

/** Copies the terms of a plan for a new subscription. Later changes of the plan don't affect the subscription. */
export const getPlanTerms = (plan: Plan) => ({
  planPrice: plan.price ?? 0,
  planCredits: plan.credits ?? 0,
  planDayPasses: plan.dayPasses ?? 0,
  ...createPlanGoodsFields((goods) => [`planDiscount${goods}`, plan[`discount${goods}`] ?? 0]),
});

const emptyTerms: Required<PeriodTerms> = {
  planRef: null,
  planTitle: null,
  planPrice: 0,
  planWithAddonsPrice: 0,
  planAddons: [],
  planCredits: 0,
  planDayPasses: 0,
  ...createPlanGoodsFields((goods) => [`planDiscount${goods}`, 0]),
  planTaxEnabled: false,
  planTaxIsInclusive: false,
  planTaxRate: 0,
};

/** Returns only the terms of a subscription, with default values for missing ones. */
export const pickTerms = (subscription: PeriodTerms) =>
  Object.fromEntries(
    Object.entries(emptyTerms).map(([name, none]) => [name, subscription[name as keyof PeriodTerms] ?? none]),
  ) as Required<PeriodTerms>;

/** Returns a subscription with the terms of the period that is paid. */
export const getCurrentTerms = <Subscriber extends Subscription>(subscription: Subscriber): Subscriber => ({
  ...subscription,
  ...subscription.planIntervalTerms,
});

/** Whether the first period is paid, but hasn't started. */
export const isFirstPeriodPrepaid = ({ planIntervalDateStart, planIntervalTerms }: Subscription) =>
  !planIntervalDateStart && Boolean(planIntervalTerms?.planWithAddonsPrice);

/** Returns the subscription with the terms of the current period, and with those of the next one if there is any. */
export function getCurrentAndNextTerms(subscription: Subscription): Subscription[] {
  const { planIntervalCredits, planNextIntervalDateStart, planProratedPeriods } = subscription;
  const [proratedTerms, nextProratedTerms] = planProratedPeriods ?? [];
  const terms = getCurrentTerms(subscription);
  const current = { ...terms, planCredits: planIntervalCredits ?? terms.planCredits, ...proratedTerms };
  return planNextIntervalDateStart ? [current, { ...subscription, ...nextProratedTerms }] : [current];
}
