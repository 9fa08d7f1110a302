import { get } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_DESKS_GET_SUCCESS } from '@/data/store/actions/desks';

export const fetchDesksGet = storeCall({
  request: ({ organizationId }: { organizationId: string }) => get('/desks/v1.1', { organizationRef: organizationId }),
  success: FETCH_DESKS_GET_SUCCESS,
  meta: ({ organizationId }) => ({ organizationId }),
});
