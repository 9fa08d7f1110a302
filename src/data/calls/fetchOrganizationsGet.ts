import { createApiThunk } from '@/data/api/createApiThunk';
import { get } from '@/data/api/requests';
import { FETCH_ORGANIZATIONS_GET_SUCCESS } from '@/data/store/actions/organizations';

/** Fetches all locations of the network. Guests can call this, too. */
export const fetchOrganizationsGet = createApiThunk({
  request: ({ networkRef }: { networkRef: string }) => get('/organizations/v1.0', { networkRef }),
  success: FETCH_ORGANIZATIONS_GET_SUCCESS,
});
