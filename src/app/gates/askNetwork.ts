import type { ApiError } from '@/data/api/apiError';
import { UserGoneError } from '@/data/api/storeCall';
import { fetchNetworkGet } from '@/data/calls/fetchNetworkGet';
import { fetchOrganizationsGet } from '@/data/calls/fetchOrganizationsGet';
import type { AppStore } from '@/data/store/createStore';
import { buildSettings } from '@/platform/buildSettings';

/** Asks for the record of the network that the app serves. Gives the error, if there was one. */
export async function askNetwork(store: AppStore): Promise<ApiError | undefined> {
  const { networkId } = buildSettings;
  // On a first start the locations come along: the first page would ask for them only after the network's answer.
  if (!store.getState().networkReducers.network)
    store.dispatch(fetchOrganizationsGet({ networkRef: networkId })).catch(() => undefined);
  try {
    await store.dispatch(fetchNetworkGet({ networkId }));
    return undefined;
  } catch (error) {
    // A session that turns out to have ended takes the answer along.
    return error instanceof UserGoneError ? askNetwork(store) : (error as ApiError);
  }
}
