import { storeCreate } from '@/data/api/storeCreate';
import { FETCH_GUIDE_CREATE_SUCCESS } from '@/data/store/actions/guides';

export const fetchGuideCreate = storeCreate({
  name: 'guide',
  recordsPath: '/guides/v1.0',
  success: FETCH_GUIDE_CREATE_SUCCESS,
});
