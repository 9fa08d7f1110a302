import { EXCEPTION_PLAN_NOT_FOR_SIGN_UP } from '@/data/api/exceptions';
import type { Plan } from '@/data/records/plan';
import { isAdministrator, type RequestContext } from '../../access';
import { findCurrent, isCurrent } from '../../records';
import { RequestError } from '../../requestError';

/** What a request for a plan that is gone is refused with. */
export const PLAN_NOT_FOUND = 'EXCEPTION_PLAN_NOT_FOUND';

/** Plans that people can't buy themselves are between them and the administrators. */
export const isPlanVisible = (asking: RequestContext, plan: Plan) =>
  isCurrent(plan) && (plan.selfSignupEnabled || isAdministrator(asking, plan.organizationRef));

/** Links to the others may be about: whoever follows one hears that the plan is there. */
export function findVisiblePlan(asking: RequestContext, planId: unknown): Plan {
  const plan = findCurrent(asking.data.plans, planId, PLAN_NOT_FOUND);
  if (!isPlanVisible(asking, plan))
    throw new RequestError(EXCEPTION_PLAN_NOT_FOR_SIGN_UP, 'Only administrators assign this plan.', 404);
  return plan;
}
