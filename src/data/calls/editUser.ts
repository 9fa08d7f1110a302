import type { ThunkCreator } from '@/data/api/createApiThunk';
import { createEditThunk } from '@/data/api/createEditThunk';
import { fetchSettingsGet } from '@/data/calls/fetchSettingsGet';
import type { User } from '@/data/records/user';
import { fetchSettingsUserUpdate } from './fetchSettingsUserUpdate';

/** The settings contain the signed-in user's record. */
const fetchUserGet: ThunkCreator<object, { payload: { user: User } }> = () => fetchSettingsGet() as never;

export const editUser = createEditThunk('user', fetchUserGet, fetchSettingsUserUpdate, { texts: ['about'] });
