import { EXCEPTION_PLAN_NOT_FOR_SIGN_UP } from '@/data/api/exceptions';
import type { Plan } from '@/data/records/plan';
import { isAdministrator, type RequestContext } from '../../access';
import { findNotDeleted, isNotDeleted } from '../../records';
import { RequestError } from '../../requestError';

/** Exception type for unknown and deleted plans. */
export const PLAN_NOT_FOUND = 'EXCEPTION_PLAN_NOT_FOUND';

/** Only administrators can see plans that users can't buy themselves. */
export const isPlanVisible = (context: RequestContext, plan: Plan) =>
  isNotDeleted(plan) && (plan.selfSignupEnabled || isAdministrator(context, plan.organizationRef));

/** Throws a different exception for a hidden plan than for a missing one, so that the app can explain it. */
export function findVisiblePlan(context: RequestContext, planId: unknown): Plan {
  const plan = findNotDeleted(context.data.plans, planId, PLAN_NOT_FOUND);
  if (!isPlanVisible(context, plan))
    throw new RequestError(EXCEPTION_PLAN_NOT_FOR_SIGN_UP, 'Only administrators assign this plan.', 404);
  return plan;
}
