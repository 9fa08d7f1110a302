import { createApiThunk } from '@/data/api/createApiThunk';
import { put } from '@/data/api/requests';
import type { User } from '@/data/records/user';
import { FETCH_SETTINGS_USER_UPDATE_SUCCESS } from '@/data/store/actions/session';

/** Replaces the whole record of the signed-in user. */
export const fetchSettingsUserUpdate = createApiThunk({
  request: ({ user }: { user: User }) => put('/settings/v1.0/user', { user }),
  success: FETCH_SETTINGS_USER_UPDATE_SUCCESS,
});
