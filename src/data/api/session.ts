import { FETCH_FAILURE_UNAUTHORIZED } from '@/data/store/actions/session';
import type { AppStore } from '@/data/store/createStore';
import { SilentError } from './silentError';

type Session = Pick<AppStore, 'dispatch' | 'getState'>;

/** Thrown if the user signs out before a call has finished. */
export class UserGoneError extends SilentError {}

let appSession: Session | undefined;

/** Sets the store for code that has no access to `dispatch`, such as `plainCall`. */
export const connectSession = (store: Session) => {
  appSession = store;
};

/** Returns the app's store. */
export const getSession = () => appSession;

const getUserRef = (session: Session | undefined) => session?.getState().settingsReducers.settings.userRef;

/** Remembers the current user, to check after a request whether they are still signed in. */
export function watchSession(session = appSession) {
  const asker = getUserRef(session);
  const isSame = () => getUserRef(session) === asker;
  return {
    asker,
    /** Whether the user has signed out since. False if they were a guest. */
    isAskerGone: () => asker !== undefined && !isSame(),
    /**
     * Signs the user out after a 401, unless another one has signed in since. Ignores guests: they may be signing in.
     */
    end: () => {
      if (asker !== undefined && isSame()) session?.dispatch(FETCH_FAILURE_UNAUTHORIZED());
    },
  };
}
