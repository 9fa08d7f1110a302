import type { StoreCall } from '@/data/api/storeCall';
import { storeChange } from '@/data/api/storeChange';
import { fetchSettingsGet } from '@/data/calls/fetchSettingsGet';
import type { User } from '@/data/records/user';
import { fetchSettingsUserUpdate } from './fetchSettingsUserUpdate';

/** The user's own record, which the settings hold of everybody who is signed in. */
const fetchUserGet: StoreCall<object, { payload: { user: User } }> = () => fetchSettingsGet() as never;

export const changeUser = storeChange('user', fetchUserGet, fetchSettingsUserUpdate);
