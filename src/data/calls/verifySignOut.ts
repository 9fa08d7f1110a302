import type { ThunkCreator } from '@/data/api/createApiThunk';
import { refetchAfterLostResponse } from '@/data/api/refetchAfterLostResponse';
import { FETCH_ACCOUNT_LOGOUT_SUCCESS } from '@/data/store/actions/session';
import { fetchSettingsGet } from './fetchSettingsGet';

/**
 * Call this if the user seems to be signed out: another tab says so, or the response to signing out got lost. If the
 * server confirms it, deletes all of the user's data from the device. An expired session would keep their drafts.
 */
export const verifySignOut: ThunkCreator<void, void> = () => async (dispatch, getState) => {
  await refetchAfterLostResponse(() =>
    dispatch(fetchSettingsGet()).finally(() => {
      if (!getState().settingsReducers.settings.userRef) dispatch(FETCH_ACCOUNT_LOGOUT_SUCCESS());
    }),
  );
};
