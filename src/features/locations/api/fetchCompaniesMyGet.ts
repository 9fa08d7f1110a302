import { createApiThunk } from '@/data/api/createApiThunk';
import { get } from '@/data/api/requests';
import { FETCH_COMPANIES_MY_GET_SUCCESS } from '@/data/store/actions/companies';

export const fetchCompaniesMyGet = createApiThunk({
  request: () => get('/companies/v1.0/my'),
  success: FETCH_COMPANIES_MY_GET_SUCCESS,
});
