import { createVoidApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { FETCH_PLAN_DELETE_SUCCESS } from '@/data/store/actions/plans';

/** Existing subscriptions to the plan continue. */
export const fetchPlanDelete = createVoidApiThunk({
  request: ({ planId }: { planId: string }) => del(path`/plans/v1.0/${planId}`),
  success: ({ planId }) => FETCH_PLAN_DELETE_SUCCESS({ meta: { planId } }),
});
