import { get } from '@/data/api/requests';
import { storeCallDone } from '@/data/api/storeCall';
import { FETCH_ACCOUNT_LOGOUT_SUCCESS } from '@/data/store/actions/session';

export const fetchAccountLogout = storeCallDone({
  request: () => get('/auth/v1.0/signout'),
  success: () => FETCH_ACCOUNT_LOGOUT_SUCCESS(),
});
