import { createApiThunk } from '@/data/api/createApiThunk';
import { get } from '@/data/api/requests';
import { FETCH_ROOMS_GET_SUCCESS } from '@/data/store/actions/rooms';

export const fetchRoomsGet = createApiThunk({
  request: ({ organizationId }: { organizationId: string }) => get('/rooms/v1.0', { organizationRef: organizationId }),
  success: FETCH_ROOMS_GET_SUCCESS,
  meta: ({ organizationId }) => ({ organizationId }),
});
