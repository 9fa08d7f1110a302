import { createApiThunk } from '@/data/api/createApiThunk';
import { get } from '@/data/api/requests';
import { FETCH_MEMBERSHIPS_MY_GET_SUCCESS } from '@/data/store/actions/memberships';

/** All that ties the signed-in user to the locations of the network. */
export const fetchMembershipsMyGet = createApiThunk({
  request: (_: { userRef: string }) => get('/memberships/v1.3/my'),
  success: FETCH_MEMBERSHIPS_MY_GET_SUCCESS,
  meta: ({ userRef }) => ({ userRef }),
});
