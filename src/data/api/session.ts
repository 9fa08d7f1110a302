import { FETCH_FAILURE_UNAUTHORIZED } from '@/data/store/actions/session';
import type { AppStore } from '@/data/store/createStore';

type Session = Pick<AppStore, 'dispatch' | 'getState'>;

let appSession: Session | undefined;

/** Names the store that calls tell of the end of the session when they have no store of their own. */
export const connectSession = (store: Session) => {
  appSession = store;
};

/** The store of the app. */
export const getSession = () => appSession;

const getUserRef = (session: Session | undefined) => session?.getState().settingsReducers.settings.userRef;

/** Remembers who is asking, for as long as a call is on its way. */
export function watchSession(session = appSession) {
  const asker = getUserRef(session);
  const isSame = () => getUserRef(session) === asker;
  return {
    asker,
    /** Somebody else, or nobody, is signed in by now. */
    isAskerGone: () => asker !== undefined && !isSame(),
    /** Signs out who asked, but not who came since. What a guest was refused must not meet who is just signing in. */
    end: () => {
      if (asker !== undefined && isSame()) session?.dispatch(FETCH_FAILURE_UNAUTHORIZED());
    },
  };
}
