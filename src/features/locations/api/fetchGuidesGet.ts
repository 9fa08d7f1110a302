import { createApiThunk } from '@/data/api/createApiThunk';
import { get } from '@/data/api/requests';
import { FETCH_GUIDES_GET_SUCCESS } from '@/data/store/actions/guides';

/** Fetches the guides of a location that the viewer can read. */
export const fetchGuidesGet = createApiThunk({
  request: ({ organizationId }: { organizationId: string }) => get('/guides/v1.0', { organizationRef: organizationId }),
  success: FETCH_GUIDES_GET_SUCCESS,
  meta: ({ organizationId }) => ({ organizationId }),
});
