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

/** What counts in the period that runs, and then what counts from the next one on, if there is one. */
export function listTerms({ planIntervalTerms, ...agreed }: Subscription): Subscription[] {
  const current = { ...agreed, ...planIntervalTerms };
  return agreed.planNextIntervalDateStart ? [current, agreed] : [current];
}
