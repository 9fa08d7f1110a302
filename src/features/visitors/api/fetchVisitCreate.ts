import { createNewRecordThunk } from '@/data/api/createNewRecordThunk';
import { FETCH_VISITORS_VISIT_CREATE_SUCCESS } from '@/data/store/actions/visitors';

/** Registers a visit. The server sends the visitor an email with the check-in code. */
export const fetchVisitCreate = createNewRecordThunk({
  name: 'visit',
  recordsPath: '/visits/v1.0',
  success: FETCH_VISITORS_VISIT_CREATE_SUCCESS,
  changeable: ['comment', 'date'],
});
