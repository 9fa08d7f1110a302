import { get } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_ORGANIZATIONS_GET_SUCCESS } from '@/data/store/actions/organizations';

/** All locations of the network, also for people who are not signed in. */
export const fetchOrganizationsGet = storeCall({
  request: ({ networkRef }: { networkRef: string }) => get('/organizations/v1.0', { networkRef }),
  success: FETCH_ORGANIZATIONS_GET_SUCCESS,
});
