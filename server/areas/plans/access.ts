import { EXCEPTION_PLAN_NOT_FOR_SIGN_UP } from '@/data/api/exceptions';
import type { Plan } from '@/data/records/plan';
import { type Asking, isAdministrator } from '../../access';
import { findCurrent, isCurrent } from '../../records';
import { Refusal } from '../../refusal';

/** What a request for a plan that is gone is refused with. */
export const PLAN_GONE = 'EXCEPTION_PLAN_NOT_FOUND';

/** Plans that people can't buy themselves are between them and the administrators. */
export const isPlanVisible = (asking: Asking, plan: Plan) =>
  isCurrent(plan) && (plan.selfSignupEnabled || isAdministrator(asking, plan.organizationRef));

/** Links to the others may be about: whoever follows one hears that the plan is there. */
export function findVisiblePlan(asking: Asking, planId: unknown): Plan {
  const plan = findCurrent(asking.data.plans, planId, PLAN_GONE);
  if (!isPlanVisible(asking, plan))
    throw new Refusal(EXCEPTION_PLAN_NOT_FOR_SIGN_UP, 'Only administrators assign this plan.', 404);
  return plan;
}
