import { useAppSelector } from '@/data/store/hooks';
import type { RootState } from '@/data/store/rootReducer';

/** The signed-in user; each of these is absent while nobody is signed in. */
export const selectUserRef = (state: RootState) => state.settingsReducers.settings.userRef;

export const useSelectorUser = () => useAppSelector((state) => state.settingsReducers.settings.user);
export const useSelectorUserEmail = () => useAppSelector((state) => state.settingsReducers.settings.email);
export const useSelectorUserRef = () => useAppSelector(selectUserRef);
export const useSelectorUserHasProductSettingsEditPermission = () =>
  useAppSelector((state) => state.settingsReducers.settings.hasProductSettingsEditPermission);

/** Nobody's memberships are known at once; a user's, when the server has told them. */
export const selectAreMembershipsKnown = ({ settingsReducers: { settings, membershipsKnownOf } }: RootState) =>
  !settings.userRef || membershipsKnownOf === settings.userRef;

/** The signed-in user owns the network. */
export const useSelectorUserIsProductAdmin = () =>
  useAppSelector((state) => {
    const userRef = selectUserRef(state);
    return Boolean(userRef) && userRef === state.networkReducers.network?.userRef;
  });
