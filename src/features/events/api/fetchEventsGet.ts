import { get } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { SearchRequest } from '@/data/hooks/useSearchList';
import { FETCH_EVENTS_GET_SUCCESS } from '@/data/store/actions/events';

/** A page of a location's events; `useSearchList` asks for them one after the other. */
export const fetchEventsGet = storeCall({
  request: ({ organizationId, offset, refreshSearchToken, searchToken }: SearchRequest & { organizationId: string }) =>
    get('/events/v1.0', { offset, refreshSearchToken, searchToken, organizationRef: organizationId }),
  success: FETCH_EVENTS_GET_SUCCESS,
  meta: ({ organizationId }) => ({ organizationRef: organizationId }),
});
