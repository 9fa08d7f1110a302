import { storeCreate } from '@/data/api/storeCreate';
import { FETCH_DESK_CREATE_SUCCESS } from '@/data/store/actions/desks';

export const fetchDeskCreate = storeCreate({
  name: 'desk',
  recordsPath: '/desks/v1.1',
  success: FETCH_DESK_CREATE_SUCCESS,
});
