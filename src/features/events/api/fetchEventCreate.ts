import { storeCreate } from '@/data/api/storeCreate';
import { FETCH_EVENT_CREATE_SUCCESS } from '@/data/store/actions/events';

export const fetchEventCreate = storeCreate({
  name: 'event',
  recordsPath: '/events/v1.0',
  success: FETCH_EVENT_CREATE_SUCCESS,
});
