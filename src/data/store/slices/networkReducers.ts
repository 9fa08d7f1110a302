import type { Network } from '@/data/records/network';
import { FETCH_NETWORK_GET_NOT_FOUND, FETCH_NETWORK_GET_SUCCESS } from '../actions/network';
import { defineSlice, STORE_PURGE } from '../defineSlice';

interface State {
  network?: Network;
}

export const networkReducers = defineSlice<State>({
  name: 'networkReducers',
  initial: {},
  resetBy: [STORE_PURGE],
  on: (on) => {
    on(FETCH_NETWORK_GET_SUCCESS, (_, { payload }) => ({ network: payload.network }));
    on(FETCH_NETWORK_GET_NOT_FOUND, () => ({ network: undefined }));
  },
});
