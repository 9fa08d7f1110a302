import { createNewRecordThunk } from '@/data/api/createNewRecordThunk';
import { FETCH_DESK_CREATE_SUCCESS } from '@/data/store/actions/desks';

export const fetchDeskCreate = createNewRecordThunk({
  name: 'desk',
  recordsPath: '/desks/v1.1',
  success: FETCH_DESK_CREATE_SUCCESS,
});
