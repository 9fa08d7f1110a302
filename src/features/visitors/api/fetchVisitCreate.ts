import { createNewRecordThunk } from '@/data/api/createNewRecordThunk';
import { FETCH_VISITORS_VISIT_CREATE_SUCCESS } from '@/data/store/actions/visitors';

/** Announces somebody. The server mails them the code for the door. */
export const fetchVisitCreate = createNewRecordThunk({
  name: 'visit',
  recordsPath: '/visits/v1.0',
  success: FETCH_VISITORS_VISIT_CREATE_SUCCESS,
  changeable: ['comment', 'date'],
});
