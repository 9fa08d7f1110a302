import { createVoidApiThunk } from '@/data/api/createApiThunk';
import { post } from '@/data/api/requests';
import { FETCH_SETTINGS_EMAIL_SEND_CODE_SUCCESS } from '@/data/store/actions/session';

/** Sends a code to an address that the user wants to sign in with from now on. */
export const fetchSettingsEmailCode = createVoidApiThunk({
  request: (address: { email: string; networkId: string }) => post('/auth/v1.0/email/code', address),
  success: () => FETCH_SETTINGS_EMAIL_SEND_CODE_SUCCESS(),
});
