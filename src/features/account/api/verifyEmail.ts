import { fetchSettingsGet } from '@/data/calls/fetchSettingsGet';
import type { AppDispatch } from '@/data/store/createStore';
import { fetchSettingsEmailVerify } from './fetchSettingsEmailVerify';

/**
 * Changes the user's email address with a confirmation code. If the server rejects the code, checks whether the account
 * has the new address already: an earlier request may have succeeded, although its response was lost.
 */
export const verifyEmail = (proof: { code: string; email: string }) => async (dispatch: AppDispatch) => {
  try {
    await dispatch(fetchSettingsEmailVerify(proof));
  } catch (error) {
    const response = await dispatch(fetchSettingsGet()).catch(() => undefined);
    if (response?.payload.email !== proof.email) throw error;
  }
};
