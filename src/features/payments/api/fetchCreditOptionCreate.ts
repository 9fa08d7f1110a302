import { storeCreate } from '@/data/api/storeCreate';
import { FETCH_CREDIT_OPTION_CREATE_SUCCESS } from '@/data/store/actions/creditOptions';

export const fetchCreditOptionCreate = storeCreate({
  name: 'creditOption',
  recordsPath: '/credit_options/v1.0',
  success: FETCH_CREDIT_OPTION_CREATE_SUCCESS,
});
