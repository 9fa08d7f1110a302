import { createVoidApiThunk } from '@/data/api/createApiThunk';
import { post } from '@/data/api/requests';
import { FETCH_SETTINGS_EMAIL_SEND_CODE_SUCCESS } from '@/data/store/actions/session';

/** Sends a confirmation code to the user's new email address. */
export const fetchSettingsEmailCode = createVoidApiThunk({
  request: (address: { email: string; networkId: string }) => post('/auth/v1.0/email/code', address),
  success: () => FETCH_SETTINGS_EMAIL_SEND_CODE_SUCCESS(),
});
