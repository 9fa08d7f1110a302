import { createNewRecordThunk } from '@/data/api/createNewRecordThunk';
import { FETCH_PLAN_CREATE_SUCCESS } from '@/data/store/actions/plans';

export const fetchPlanCreate = createNewRecordThunk({
  name: 'plan',
  recordsPath: '/plans/v1.0',
  success: FETCH_PLAN_CREATE_SUCCESS,
});
