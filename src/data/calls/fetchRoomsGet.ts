import { get } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_ROOMS_GET_SUCCESS } from '@/data/store/actions/rooms';

export const fetchRoomsGet = storeCall({
  request: ({ organizationId }: { organizationId: string }) => get('/rooms/v1.0', { organizationRef: organizationId }),
  success: FETCH_ROOMS_GET_SUCCESS,
  meta: ({ organizationId }) => ({ organizationId }),
});
