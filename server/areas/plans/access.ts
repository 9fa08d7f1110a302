import { EXCEPTION_PLAN_NOT_FOR_SIGN_UP } from '@/data/api/exceptions';
import type { Plan } from '@/data/records/plan';
import { isAdministrator, type RequestContext } from '../../access';
import { findCurrent, isCurrent } from '../../records';
import { RequestError } from '../../requestError';

/** Exception type for unknown and deleted plans. */
export const PLAN_NOT_FOUND = 'EXCEPTION_PLAN_NOT_FOUND';

/** Only administrators can see plans that users can't buy themselves. */
export const isPlanVisible = (context: RequestContext, plan: Plan) =>
  isCurrent(plan) && (plan.selfSignupEnabled || isAdministrator(context, plan.organizationRef));

/** Throws a different exception for a hidden plan than for a missing one, so that the app can explain it. */
export function findVisiblePlan(context: RequestContext, planId: unknown): Plan {
  const plan = findCurrent(context.data.plans, planId, PLAN_NOT_FOUND);
  if (!isPlanVisible(context, plan))
    throw new RequestError(EXCEPTION_PLAN_NOT_FOR_SIGN_UP, 'Only administrators assign this plan.', 404);
  return plan;
}
