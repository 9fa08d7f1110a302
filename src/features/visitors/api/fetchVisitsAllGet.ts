import { storeCall } from '@/data/api/storeCall';
import { FETCH_VISITORS_VISITS_ALL_GET_SUCCESS } from '@/data/store/actions/visitors';
import { getPageOfLocation, type PageOfLocation } from './allPages';

export const fetchVisitsAllGet = storeCall({
  request: getPageOfLocation('/visits/v1.0/all'),
  success: FETCH_VISITORS_VISITS_ALL_GET_SUCCESS,
  meta: (page: PageOfLocation) => page,
});
