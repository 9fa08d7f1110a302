import { createApiThunk } from '@/data/api/createApiThunk';
import { FETCH_VISITORS_REQUESTS_ALL_GET_SUCCESS } from '@/data/store/actions/visitors';
import { createListPageRequest, type ListPageRequest } from './listPageRequest';

export const fetchRequestsAllGet = createApiThunk({
  request: createListPageRequest('/visits/v1.0/requests/all'),
  success: FETCH_VISITORS_REQUESTS_ALL_GET_SUCCESS,
  meta: (page: ListPageRequest) => page,
});
