import { createApiThunk } from '@/data/api/createApiThunk';
import { get } from '@/data/api/requests';
import { FETCH_MEMBERSHIPS_MY_GET_SUCCESS } from '@/data/store/actions/memberships';

/** Fetches the signed-in user's memberships at all locations of the network. */
export const fetchMembershipsMyGet = createApiThunk({
  request: (_: { userRef: string }) => get('/memberships/v1.3/my'),
  success: FETCH_MEMBERSHIPS_MY_GET_SUCCESS,
  meta: ({ userRef }) => ({ userRef }),
});
