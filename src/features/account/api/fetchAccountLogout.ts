import { createVoidApiThunk } from '@/data/api/createApiThunk';
import { get } from '@/data/api/requests';
import { FETCH_ACCOUNT_LOGOUT_SUCCESS } from '@/data/store/actions/session';

export const fetchAccountLogout = createVoidApiThunk({
  // Setting `options` marks the GET request as a mutation, so that guests don't share responses meant for the user.
  request: () => ({ ...get('/auth/v1.0/signout'), options: { method: 'GET' } }),
  success: () => FETCH_ACCOUNT_LOGOUT_SUCCESS(),
});
