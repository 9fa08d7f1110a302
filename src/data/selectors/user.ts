import { useAppSelector } from '@/data/store/hooks';
import type { RootState } from '@/data/store/rootReducer';

/** The signed-in user; each of these is absent while nobody is signed in. */
export const selectUserRef = (state: RootState) => state.settingsReducers.settings.userRef;

export const useSelectorUser = () => useAppSelector((state) => state.settingsReducers.settings.user);
export const useSelectorUserEmail = () => useAppSelector((state) => state.settingsReducers.settings.email);
export const useSelectorUserRef = () => useAppSelector(selectUserRef);
export const useSelectorUserHasProductSettingsEditPermission = () =>
  useAppSelector((state) => state.settingsReducers.settings.hasProductSettingsEditPermission);

/** It is known whether somebody is signed in. */
export const selectIsSignInStateLoaded = ({ settingsReducers: { settings, isViewerKnown } }: RootState) =>
  Boolean(settings.userRef || isViewerKnown);

export const selectIsGuest = (state: RootState) => selectIsSignInStateLoaded(state) && !selectUserRef(state);

/** A guest has none; a user's are known when the server has told them. */
export const selectAreMembershipsLoaded = (state: RootState) => {
  const userRef = selectUserRef(state);
  return userRef ? state.settingsReducers.membershipsKnownOf === userRef : selectIsSignInStateLoaded(state);
};

/** The signed-in user owns the network. */
export const useSelectorUserIsProductAdmin = () =>
  useAppSelector((state) => {
    const userRef = selectUserRef(state);
    return Boolean(userRef) && userRef === state.networkReducers.network?.userRef;
  });
