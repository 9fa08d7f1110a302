import { storeCreate } from '@/data/api/storeCreate';
import { FETCH_PLAN_CREATE_SUCCESS } from '@/data/store/actions/plans';

export const fetchPlanCreate = storeCreate({
  name: 'plan',
  recordsPath: '/plans/v1.0',
  success: FETCH_PLAN_CREATE_SUCCESS,
});
