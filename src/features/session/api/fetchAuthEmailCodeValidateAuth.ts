import { createVoidApiThunk } from '@/data/api/createApiThunk';
import { post } from '@/data/api/requests';
import { FETCH_AUTH_EMAIL_CODE_VALIDATE_AUTH_SUCCESS } from '@/data/store/actions/session';
import type { SignInBody } from '@/features/session/rules/getCodeValidateLoginBody';

/** Signs the user in. The response sets the session cookie. */
export const fetchAuthEmailCodeValidateAuth = createVoidApiThunk({
  request: ({ body }: { body: SignInBody }) => post('/auth/v1.0/signin', body),
  success: () => FETCH_AUTH_EMAIL_CODE_VALIDATE_AUTH_SUCCESS(),
  isPublic: true,
});
