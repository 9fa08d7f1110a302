import type { Plan } from '@/data/records/plan';
import { type Asking, isAdministrator } from '../../access';
import { findRecord, isCurrent } from '../../records';

/** What a request for a plan that is gone is refused with. */
export const PLAN_GONE = 'EXCEPTION_PLAN_NOT_FOUND';

/** Plans that people can't buy themselves are between them and the administrators. */
export const isPlanVisible = (asking: Asking, plan: Plan) =>
  isCurrent(plan) && (plan.selfSignupEnabled || isAdministrator(asking, plan.organizationRef));

export const findVisiblePlan = (asking: Asking, planId: unknown) =>
  findRecord(
    asking.data.plans.filter((plan) => isPlanVisible(asking, plan)),
    planId,
    PLAN_GONE,
  );
