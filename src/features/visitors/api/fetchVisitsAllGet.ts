import { createApiThunk } from '@/data/api/createApiThunk';
import { FETCH_VISITORS_VISITS_ALL_GET_SUCCESS } from '@/data/store/actions/visitors';
import { createLocationPageRequest, type LocationPageRequest } from './allPages';

export const fetchVisitsAllGet = createApiThunk({
  request: createLocationPageRequest('/visits/v1.0/all'),
  success: FETCH_VISITORS_VISITS_ALL_GET_SUCCESS,
  meta: (page: LocationPageRequest) => page,
});
