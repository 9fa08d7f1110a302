import type { ThunkCreator } from '@/data/api/createApiThunk';
import { refetchAfterLostResponse } from '@/data/api/refetchAfterLostResponse';
import { FETCH_ACCOUNT_LOGOUT_SUCCESS } from '@/data/store/actions/session';
import { fetchSettingsGet } from './fetchSettingsGet';

/**
 * For somebody who has signed out, as far as the app knows: another page says so, or the answer got lost. As soon as the
 * server says the same, nothing of theirs stays on the device, as it would after a session that has ended by itself.
 */
export const verifySignOut: ThunkCreator<void, void> = () => async (dispatch, getState) => {
  await refetchAfterLostResponse(() =>
    dispatch(fetchSettingsGet()).finally(() => {
      if (!getState().settingsReducers.settings.userRef) dispatch(FETCH_ACCOUNT_LOGOUT_SUCCESS());
    }),
  );
};
