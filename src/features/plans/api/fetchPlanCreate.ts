import { postOnce } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { Plan } from '@/data/records/plan';
import { FETCH_PLAN_CREATE_SUCCESS } from '@/data/store/actions/plans';

export const fetchPlanCreate = storeCall({
  request: ({ plan }: { plan: Partial<Plan> }) => postOnce('/plans/v1.0', { plan }),
  success: FETCH_PLAN_CREATE_SUCCESS,
});
