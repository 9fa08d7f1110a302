import { createApiThunk } from '@/data/api/createApiThunk';
import { postIdempotent } from '@/data/api/requests';
import { FETCH_SETTINGS_EMAIL_CREATE_SUCCESS } from '@/data/store/actions/session';

/** Changes the user's email address, confirmed with the code that was sent there. */
export const fetchSettingsEmailVerify = createApiThunk({
  request: (proof: { code: string; email: string }) => postIdempotent('/auth/v1.0/email/verify', proof),
  success: FETCH_SETTINGS_EMAIL_CREATE_SUCCESS,
  meta: () => ({ success: true }) as const,
});
