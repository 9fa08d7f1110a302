import { post } from '@/data/api/requests';
import { storeCallDone } from '@/data/api/storeCall';
import { FETCH_AUTH_EMAIL_CODE_VALIDATE_AUTH_SUCCESS } from '@/data/store/actions/session';
import type { SignInBody } from '@/features/session/rules/getCodeValidateLoginBody';

/** Signs in. The session is the cookie that comes with the answer. */
export const fetchAuthEmailCodeValidateAuth = storeCallDone({
  request: ({ body }: { body: SignInBody }) => post('/auth/v1.0/signin', body),
  success: () => FETCH_AUTH_EMAIL_CODE_VALIDATE_AUTH_SUCCESS(),
  isOpen: true,
});
