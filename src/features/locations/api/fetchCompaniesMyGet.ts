import { get } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_COMPANIES_MY_GET_SUCCESS } from '@/data/store/actions/companies';

/** The signed-in user's companies at all locations of the network. */
export const fetchCompaniesMyGet = storeCall({
  request: () => get('/companies/v1.0/my'),
  success: FETCH_COMPANIES_MY_GET_SUCCESS,
});
