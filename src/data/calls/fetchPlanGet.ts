import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_PLAN_DELETE_SUCCESS, FETCH_PLAN_GET_SUCCESS } from '@/data/store/actions/plans';

export const fetchPlanGet = storeCall({
  request: ({ planId }: { planId: string }) => get(path`/plans/v1.0/${planId}`),
  success: FETCH_PLAN_GET_SUCCESS,
  // Deleted, or not for sign-up any more.
  refused: { 404: ({ planId }) => FETCH_PLAN_DELETE_SUCCESS({ meta: { planId } }) },
});
