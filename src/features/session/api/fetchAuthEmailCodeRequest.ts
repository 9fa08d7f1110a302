import { post } from '@/data/api/requests';
import { storeCallDone } from '@/data/api/storeCall';
import { FETCH_AUTH_EMAIL_CODE_REQUEST_SUCCESS } from '@/data/store/actions/session';

/** Has a code mailed to somebody who wants to sign in. */
export const fetchAuthEmailCodeRequest = storeCallDone({
  request: ({ body }: { body: { email: string; networkId: string } }) => post('/auth/v1.0/code', body),
  success: () => FETCH_AUTH_EMAIL_CODE_REQUEST_SUCCESS(),
  isOpen: true,
});
