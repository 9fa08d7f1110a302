import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { storeCallDone } from '@/data/api/storeCall';
import { FETCH_PLAN_DELETE_SUCCESS } from '@/data/store/actions/plans';

/** Takes a plan out of the catalogue. Subscriptions that run already go on. */
export const fetchPlanDelete = storeCallDone({
  request: ({ planId }: { planId: string }) => del(path`/plans/v1.0/${planId}`),
  success: ({ planId }) => FETCH_PLAN_DELETE_SUCCESS({ meta: { planId } }),
});
