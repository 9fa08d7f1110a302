import type { ApiError } from '@/data/api/apiError';
import { EXCEPTION_UNAUTHORIZED } from '@/data/api/exceptions';
import { SignedOutError } from '@/data/api/session';
import { fetchNetworkGet } from '@/data/calls/fetchNetworkGet';
import { fetchOrganizationsGet } from '@/data/calls/fetchOrganizationsGet';
import { fetchSettingsGet } from '@/data/calls/fetchSettingsGet';
import { FETCH_SETTINGS_GET_FAILURE } from '@/data/store/actions/session';
import type { AppStore } from '@/data/store/createStore';
import { buildSettings } from '@/platform/buildSettings';

/** Resolves to the error, if any. */
type ErrorPromise = Promise<ApiError | undefined>;

let prefetchedNetwork: ErrorPromise | undefined;

/** Starts the request before the first render. The next call of `fetchOperatorNetwork` uses its response. */
export function prefetchOperatorNetwork(store: AppStore): void {
  prefetchedNetwork = requestOperatorNetwork(store);
}

/** Fetches the network's record. */
export async function fetchOperatorNetwork(store: AppStore): ErrorPromise {
  const ahead = prefetchedNetwork;
  prefetchedNetwork = undefined;
  const error = await ahead;
  // The prefetched record may have been deleted after a crash.
  return ahead && (error || hasOperatorNetwork(store)) ? error : requestOperatorNetwork(store);
}

const hasOperatorNetwork = (store: AppStore) => Boolean(store.getState().networkReducers.network);

async function requestOperatorNetwork(store: AppStore): ErrorPromise {
  const { networkId } = buildSettings;
  // On the first start, also fetch the locations and the user, because the first page would only request them after
  // this response.
  if (!hasOperatorNetwork(store)) {
    store.dispatch(fetchOrganizationsGet({ networkRef: networkId })).catch(() => undefined);
    store.dispatch(fetchSettingsGet()).catch(({ type }: ApiError) => {
      // After other errors, `MiddlewareSettingGet` retries, and the user may still be signed in.
      if (type === EXCEPTION_UNAUTHORIZED) store.dispatch(FETCH_SETTINGS_GET_FAILURE());
    });
  }
  try {
    await store.dispatch(fetchNetworkGet({ networkId }));
    return undefined;
  } catch (error) {
    // The session expired during the request, so its response was discarded: send the request again.
    return error instanceof SignedOutError ? requestOperatorNetwork(store) : (error as ApiError);
  }
}
