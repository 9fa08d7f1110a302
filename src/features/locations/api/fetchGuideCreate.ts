import { createNewRecordThunk } from '@/data/api/createNewRecordThunk';
import { FETCH_GUIDE_CREATE_SUCCESS } from '@/data/store/actions/guides';

export const fetchGuideCreate = createNewRecordThunk({
  name: 'guide',
  recordsPath: '/guides/v1.0',
  success: FETCH_GUIDE_CREATE_SUCCESS,
});
