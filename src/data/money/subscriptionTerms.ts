import { createPlanGoodsFields } from '@/data/records/goods';
import type { Plan } from '@/data/records/plan';
import type { PeriodTerms, Subscription } from '@/data/records/subscription';

/** What a subscription takes over from a plan. Both may be changed later without the other. */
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

/** The terms alone, and all of them: what is not granted is one, too. */
export const pickTerms = (subscription: PeriodTerms) =>
  Object.fromEntries(
    Object.entries(emptyTerms).map(([name, none]) => [name, subscription[name as keyof PeriodTerms] ?? none]),
  ) as Required<PeriodTerms>;

/** A subscription with the terms of the period that is paid. */
export const getCurrentTerms = <Subscriber extends Subscription>(subscription: Subscriber): Subscriber => ({
  ...subscription,
  ...subscription.planIntervalTerms,
});

/** Whether the first period is paid, and still to begin. */
export const isFirstPeriodPrepaid = ({ planIntervalDateStart, planIntervalTerms }: Subscription) =>
  !planIntervalDateStart && Boolean(planIntervalTerms?.planWithAddonsPrice);

/** What the running period costs and grants, followed by the terms from the next period on, if there is one. */
export function getCurrentAndNextTerms(subscription: Subscription): Subscription[] {
  const { planIntervalCredits, planNextIntervalDateStart, planProratedTerms } = subscription;
  const terms = getCurrentTerms(subscription);
  const current = { ...terms, planCredits: planIntervalCredits ?? terms.planCredits, ...planProratedTerms };
  return planNextIntervalDateStart ? [current, subscription] : [current];
}
