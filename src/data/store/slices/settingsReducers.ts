import { isDeepEqual } from '@/data/comparison/deepEqual';
import type { Settings } from '@/data/records/settings';
import { FETCH_MEMBERSHIPS_MY_GET_SUCCESS } from '../actions/memberships';
import {
  FETCH_ACCOUNT_LOGOUT_SUCCESS,
  FETCH_FAILURE_UNAUTHORIZED,
  FETCH_SETTINGS_EMAIL_CREATE_SUCCESS,
  FETCH_SETTINGS_GET_FAILURE,
  FETCH_SETTINGS_GET_SUCCESS,
  FETCH_SETTINGS_PRIVACY_CONSENT_SUCCESS,
  FETCH_SETTINGS_TERMS_CONSENT_SUCCESS,
  FETCH_SETTINGS_USER_UPDATE_SUCCESS,
  SETTINGS_ONBOARDING_SUCCESS,
} from '../actions/session';
import { FETCH_USER_DELETE_SUCCESS } from '../actions/users';
import { defineSlice, STORE_PURGE } from '../defineSlice';

interface State {
  settings: Settings;
  /**
   * Whether the server has been asked who is signed in. Until then, a viewer without `userRef` isn't necessarily a
   * guest.
   */
  isViewerKnown?: boolean;
  /** Whether the last user has signed out. After an expired session, this is false, and their drafts are kept. */
  hasSignedOut?: boolean;
  /** Whether the user has given both consents, as of the last fetch or the end of the onboarding. */
  onboardingSuccess?: boolean;
  /** The id of the user whose memberships are loaded. */
  membershipsKnownOf?: string;
}

const SIGN_OUTS = [FETCH_ACCOUNT_LOGOUT_SUCCESS, FETCH_USER_DELETE_SUCCESS];

const hasConsents = ({ privacyConsentDate, termsConsentDate }: Settings) =>
  Boolean(privacyConsentDate && termsConsentDate);

/** When this slice is reset, the root reducer also removes all other data of the user. */
export const settingsReducers = defineSlice<State>({
  name: 'settingsReducers',
  initial: { settings: {} },
  resetBy: [...SIGN_OUTS, FETCH_FAILURE_UNAUTHORIZED, STORE_PURGE],
  transient: ['hasSignedOut', 'onboardingSuccess'],
  on: (on) => {
    on(SIGN_OUTS, () => ({ isViewerKnown: true, hasSignedOut: true }));
    on([FETCH_FAILURE_UNAUTHORIZED, FETCH_SETTINGS_GET_FAILURE], () => ({ isViewerKnown: true }));
    on(FETCH_SETTINGS_GET_SUCCESS, (state, { payload }) => ({
      isViewerKnown: true,
      settings: isDeepEqual(state.settings, payload) ? state.settings : payload,
      onboardingSuccess: hasConsents(payload),
    }));
    on(FETCH_MEMBERSHIPS_MY_GET_SUCCESS, (_, { meta }) => ({ membershipsKnownOf: meta.userRef }));
    on(SETTINGS_ONBOARDING_SUCCESS, ({ settings }) => ({ onboardingSuccess: hasConsents(settings) }));
    on(FETCH_SETTINGS_EMAIL_CREATE_SUCCESS, ({ settings }, { payload: { email } }) => ({
      settings: { ...settings, email },
    }));
    on(FETCH_SETTINGS_PRIVACY_CONSENT_SUCCESS, ({ settings }, { payload: { privacyConsentDate } }) => ({
      settings: { ...settings, privacyConsentDate },
    }));
    on(FETCH_SETTINGS_TERMS_CONSENT_SUCCESS, ({ settings }, { payload: { termsConsentDate } }) => ({
      settings: { ...settings, termsConsentDate },
    }));
    on(FETCH_SETTINGS_USER_UPDATE_SUCCESS, ({ settings }, { payload: { user } }) => ({
      settings: { ...settings, user },
    }));
  },
});
