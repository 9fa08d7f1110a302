import type { ThunkCreator } from '@/data/api/createApiThunk';
import { createEditThunk } from '@/data/api/createEditThunk';
import { fetchSettingsGet } from '@/data/calls/fetchSettingsGet';
import type { User } from '@/data/records/user';
import { fetchSettingsUserUpdate } from './fetchSettingsUserUpdate';

/** The user's own record, which the settings hold of everybody who is signed in. */
const fetchUserGet: ThunkCreator<object, { payload: { user: User } }> = () => fetchSettingsGet() as never;

export const changeUser = createEditThunk('user', fetchUserGet, fetchSettingsUserUpdate);
