import { fetchSettingsGet } from '@/data/calls/fetchSettingsGet';
import type { AppDispatch } from '@/data/store/createStore';
import { fetchSettingsEmailVerify } from './fetchSettingsEmailVerify';

/**
 * Takes a new address with its code. The code may be used up by an earlier try whose answer got lost: before it counts as
 * wrong, the account is asked which address holds.
 */
export const verifyEmail = (proof: { code: string; email: string }) => async (dispatch: AppDispatch) => {
  try {
    await dispatch(fetchSettingsEmailVerify(proof));
  } catch (error) {
    const answer = await dispatch(fetchSettingsGet()).catch(() => undefined);
    if (answer?.payload.email !== proof.email) throw error;
  }
};
