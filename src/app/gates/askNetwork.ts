import type { ApiError } from '@/data/api/apiError';
import { UserGoneError } from '@/data/api/session';
import { fetchNetworkGet } from '@/data/calls/fetchNetworkGet';
import { fetchOrganizationsGet } from '@/data/calls/fetchOrganizationsGet';
import type { AppStore } from '@/data/store/createStore';
import { buildSettings } from '@/platform/buildSettings';

/** Resolves to the error, if any. */
type Answer = Promise<ApiError | undefined>;

let answerAhead: Answer | undefined;

/** Starts the request before the first render. The next call of `askNetwork` uses its response. */
export function askNetworkAhead(store: AppStore): void {
  answerAhead = ask(store);
}

/** Fetches the network's record. */
export async function askNetwork(store: AppStore): Answer {
  const ahead = answerAhead;
  answerAhead = undefined;
  const error = await ahead;
  // The prefetched record may have been deleted after a crash.
  return ahead && (error || hasNetwork(store)) ? error : ask(store);
}

const hasNetwork = (store: AppStore) => Boolean(store.getState().networkReducers.network);

async function ask(store: AppStore): Answer {
  const { networkId } = buildSettings;
  // On the first start, also fetch the locations, because the first page would only request them after this response.
  if (!hasNetwork(store)) store.dispatch(fetchOrganizationsGet({ networkRef: networkId })).catch(() => undefined);
  try {
    await store.dispatch(fetchNetworkGet({ networkId }));
    return undefined;
  } catch (error) {
    // The session has expired during the request, which discards the response.
    return error instanceof UserGoneError ? ask(store) : (error as ApiError);
  }
}
