import { createNewRecordThunk } from '@/data/api/createNewRecordThunk';
import { FETCH_EVENT_CREATE_SUCCESS } from '@/data/store/actions/events';

export const fetchEventCreate = createNewRecordThunk({
  name: 'event',
  recordsPath: '/events/v1.0',
  success: FETCH_EVENT_CREATE_SUCCESS,
});
