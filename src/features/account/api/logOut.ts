import type { ThunkCreator } from '@/data/api/createApiThunk';
import { verifySignOut } from '@/data/calls/verifySignOut';
import { fetchAccountLogout } from './fetchAccountLogout';

/**
 * Ends the session. The response may be lost after the server has ended it, so this only fails if the user is still
 * signed in.
 */
export const logOut: ThunkCreator<void, void> = () => async (dispatch, getState) => {
  try {
    await dispatch(fetchAccountLogout());
  } catch (error) {
    await dispatch(verifySignOut());
    if (getState().settingsReducers.settings.userRef) throw error;
  }
};
