import { createVoidApiThunk } from '@/data/api/createApiThunk';
import { post } from '@/data/api/requests';
import { FETCH_AUTH_EMAIL_CODE_REQUEST_SUCCESS } from '@/data/store/actions/session';

/** Has a code mailed to somebody who wants to sign in. */
export const fetchAuthEmailCodeRequest = createVoidApiThunk({
  request: ({ body }: { body: { email: string; networkId: string } }) => post('/auth/v1.0/code', body),
  success: () => FETCH_AUTH_EMAIL_CODE_REQUEST_SUCCESS(),
  isPublic: true,
});
