import { FETCH_FAILURE_UNAUTHORIZED } from '@/data/store/actions/session';
import type { AppStore } from '@/data/store/createStore';
import { SilentError } from './silentError';

type StoreAccess = Pick<AppStore, 'dispatch' | 'getState'>;

/** Thrown if the user signs out before a call has finished. */
export class SignedOutError extends SilentError {}

let appStore: StoreAccess | undefined;

/** Sets the store for code that has no access to `dispatch`, such as `fetchJson`. */
export const setAppStore = (store: StoreAccess) => {
  appStore = store;
};

/** Returns the app's store. */
export const getAppStore = () => appStore;

const getSignedInUserRef = (session: StoreAccess | undefined) => session?.getState().settingsReducers.settings.userRef;

/** Remembers the current user, to check after a request whether they are still signed in. */
export function captureSession(store = appStore) {
  const userRef = getSignedInUserRef(store);
  const isSame = () => getSignedInUserRef(store) === userRef;
  return {
    userRef,
    /** Whether the user has signed out since. False if they were a guest. */
    hasEnded: () => userRef !== undefined && !isSame(),
    /**
     * Signs the user out after a 401, unless another one has signed in since. Ignores guests: they may be signing in.
     */
    end: () => {
      if (userRef !== undefined && isSame()) store?.dispatch(FETCH_FAILURE_UNAUTHORIZED());
    },
  };
}
