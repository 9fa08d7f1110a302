import { coveredFields } from '@/data/records/goods';
import type { Plan } from '@/data/records/plan';
import type { Subscription } from '@/data/records/subscription';

/** What a subscription takes over from a plan. Both may be changed later without the other. */
export const getPlanTerms = (plan: Plan) => ({
  planPrice: plan.price ?? 0,
  planCredits: plan.credits ?? 0,
  planDayPasses: plan.dayPasses ?? 0,
  ...coveredFields((goods) => [`planDiscount${goods}`, plan[`discount${goods}`] ?? 0]),
});

/** What counts in the period that runs. */
export const getCurrentTerms = (subscription: Subscription): Subscription => ({
  ...subscription,
  ...subscription.planIntervalTerms,
});

/** The same, and then what counts from the next period on, if there is one. */
export const listTerms = (subscription: Subscription): Subscription[] =>
  subscription.planNextIntervalDateStart
    ? [getCurrentTerms(subscription), subscription]
    : [getCurrentTerms(subscription)];
