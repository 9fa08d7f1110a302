import { createApiThunk } from '@/data/api/createApiThunk';
import { EXCEPTION_NETWORK_NOT_FOUND } from '@/data/api/exceptions';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import { FETCH_NETWORK_GET_NOT_FOUND, FETCH_NETWORK_GET_SUCCESS } from '@/data/store/actions/network';

export const fetchNetworkGet = createApiThunk({
  request: ({ networkId }: { networkId: string }) => get(path`/networks/v1.0/${networkId}`),
  success: FETCH_NETWORK_GET_SUCCESS,
  onErrorResponse: { [EXCEPTION_NETWORK_NOT_FOUND]: () => FETCH_NETWORK_GET_NOT_FOUND() },
  isPublic: true,
});
