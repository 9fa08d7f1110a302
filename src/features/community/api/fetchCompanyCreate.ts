import { storeCreate } from '@/data/api/storeCreate';
import { FETCH_COMPANY_CREATE_SUCCESS } from '@/data/store/actions/companies';

export const fetchCompanyCreate = storeCreate({
  name: 'company',
  recordsPath: '/companies/v1.0',
  success: FETCH_COMPANY_CREATE_SUCCESS,
});
