import { createApiThunk } from '@/data/api/createApiThunk';
import { FETCH_VISITORS_VISITS_ALL_GET_SUCCESS } from '@/data/store/actions/visitors';
import { createListPageRequest, type ListPageRequest } from './listPageRequest';

export const fetchVisitsAllGet = createApiThunk({
  request: createListPageRequest('/visits/v1.0/all'),
  success: FETCH_VISITORS_VISITS_ALL_GET_SUCCESS,
  meta: (page: ListPageRequest) => page,
});
