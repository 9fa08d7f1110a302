import { useAppSelector } from '@/data/store/hooks';
import type { RootState } from '@/data/store/rootReducer';

/** Returns the signed-in user's id. This and the other selectors in this file return undefined for guests. */
export const selectUserRef = (state: RootState) => state.settingsReducers.settings.userRef;

export const useSelectorUser = () => useAppSelector((state) => state.settingsReducers.settings.user);
export const useSelectorUserEmail = () => useAppSelector((state) => state.settingsReducers.settings.email);
export const useSelectorUserRef = () => useAppSelector(selectUserRef);
export const useSelectorUserHasProductSettingsEditPermission = () =>
  useAppSelector((state) => state.settingsReducers.settings.hasProductSettingsEditPermission);

/** Whether the app has already checked if a user is signed in. */
export const selectIsSignInStateLoaded = ({ settingsReducers: { settings, isViewerKnown } }: RootState) =>
  Boolean(settings.userRef || isViewerKnown);

export const selectIsGuest = (state: RootState) => selectIsSignInStateLoaded(state) && !selectUserRef(state);

/** Whether the user's memberships are loaded. Guests have none. */
export const selectAreMembershipsLoaded = (state: RootState) => {
  const userRef = selectUserRef(state);
  return userRef ? state.settingsReducers.membershipsKnownOf === userRef : selectIsSignInStateLoaded(state);
};

/** Whether the cards of the home page are loaded. Guests have none. */
export const selectAreWidgetsLoaded = (state: RootState) =>
  !selectUserRef(state) || state.widgetsReducers.items !== undefined;

/** Whether the signed-in user owns the network. */
export const useSelectorUserIsProductAdmin = () =>
  useAppSelector((state) => {
    const userRef = selectUserRef(state);
    return Boolean(userRef) && userRef === state.networkReducers.network?.userRef;
  });
