import { createNewRecordThunk } from '@/data/api/createNewRecordThunk';
import { FETCH_COMPANY_CREATE_SUCCESS } from '@/data/store/actions/companies';

export const fetchCompanyCreate = createNewRecordThunk({
  name: 'company',
  recordsPath: '/companies/v1.0',
  success: FETCH_COMPANY_CREATE_SUCCESS,
});
