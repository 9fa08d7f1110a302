import type { ApiError } from '@/data/api/apiError';
import { UserGoneError } from '@/data/api/session';
import { fetchNetworkGet } from '@/data/calls/fetchNetworkGet';
import { fetchOrganizationsGet } from '@/data/calls/fetchOrganizationsGet';
import type { AppStore } from '@/data/store/createStore';
import { buildSettings } from '@/platform/buildSettings';

/** The error, if there was one. */
type Answer = Promise<ApiError | undefined>;

let answerAhead: Answer | undefined;

/** Asks before anything is drawn. The answer is for whoever asks next. */
export function askNetworkAhead(store: AppStore): void {
  answerAhead = ask(store);
}

/** Asks for the record of the network that the app serves. */
export async function askNetwork(store: AppStore): Answer {
  const ahead = answerAhead;
  answerAhead = undefined;
  const error = await ahead;
  // After a crash, what it brought may be gone with all that was stored.
  return ahead && (error || hasNetwork(store)) ? error : ask(store);
}

const hasNetwork = (store: AppStore) => Boolean(store.getState().networkReducers.network);

async function ask(store: AppStore): Answer {
  const { networkId } = buildSettings;
  // On a first start the locations come along: the first page would ask for them only after the network's answer.
  if (!hasNetwork(store)) store.dispatch(fetchOrganizationsGet({ networkRef: networkId })).catch(() => undefined);
  try {
    await store.dispatch(fetchNetworkGet({ networkId }));
    return undefined;
  } catch (error) {
    // A session that turns out to have ended takes the answer along.
    return error instanceof UserGoneError ? ask(store) : (error as ApiError);
  }
}
