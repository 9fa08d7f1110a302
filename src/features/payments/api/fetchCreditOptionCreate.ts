import { createNewRecordThunk } from '@/data/api/createNewRecordThunk';
import { FETCH_CREDIT_OPTION_CREATE_SUCCESS } from '@/data/store/actions/creditOptions';

export const fetchCreditOptionCreate = createNewRecordThunk({
  name: 'creditOption',
  recordsPath: '/credit_options/v1.0',
  success: FETCH_CREDIT_OPTION_CREATE_SUCCESS,
});
