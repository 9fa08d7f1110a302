import { get } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_EVENTS_GET_SUCCESS } from '@/data/store/actions/events';
import { getContinuedToken, type SearchRequest } from '@/data/store/searchIndexes';

/** A page of a location's events; `useSearchList` asks for them one after the other. */
export const fetchEventsGet = storeCall({
  request: ({ organizationId, offset, refreshSearchToken, searchToken }: SearchRequest & { organizationId: string }) =>
    get('/events/v1.0', { offset, refreshSearchToken, searchToken, organizationRef: organizationId }),
  success: FETCH_EVENTS_GET_SUCCESS,
  meta: ({ organizationId, ...asked }) => ({
    organizationRef: organizationId,
    continuedToken: getContinuedToken(asked),
  }),
});
