import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import { FETCH_PLAN_DELETE_SUCCESS, FETCH_PLAN_GET_SUCCESS } from '@/data/store/actions/plans';

export const fetchPlanGet = createApiThunk({
  request: ({ planId }: { planId: string }) => get(path`/plans/v1.0/${planId}`),
  success: FETCH_PLAN_GET_SUCCESS,
  // The plan was deleted, or is no longer available for sign-up.
  onErrorResponse: { 404: ({ planId }) => FETCH_PLAN_DELETE_SUCCESS({ meta: { planId } }) },
});
