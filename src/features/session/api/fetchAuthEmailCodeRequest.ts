import { createVoidApiThunk } from '@/data/api/createApiThunk';
import { post } from '@/data/api/requests';
import { FETCH_AUTH_EMAIL_CODE_REQUEST_SUCCESS } from '@/data/store/actions/session';

/** Requests an email with a sign-in code. */
export const fetchAuthEmailCodeRequest = createVoidApiThunk({
  request: ({ body }: { body: { email: string; networkId: string } }) => post('/auth/v1.0/code', body),
  success: () => FETCH_AUTH_EMAIL_CODE_REQUEST_SUCCESS(),
  isPublic: true,
});
