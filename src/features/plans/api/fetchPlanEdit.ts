import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import type { Plan } from '@/data/records/plan';
import { FETCH_PLAN_UPDATE_SUCCESS } from '@/data/store/actions/plans';

/** Saves the complete plan. Existing subscriptions keep their terms. */
export const fetchPlanEdit = createApiThunk({
  request: ({ plan, planId }: { plan: Partial<Plan>; planId: string }) => put(path`/plans/v1.0/${planId}`, { plan }),
  success: FETCH_PLAN_UPDATE_SUCCESS,
});
