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
  /** The server was asked who is signed in. Until then a viewer without `userRef` may still turn out to be somebody. */
  isViewerKnown?: boolean;
  /** The last one has signed out: unlike after a session that has ended, nothing waits for them on the device. */
  hasSignedOut?: boolean;
  /** Both consents are given, as of the last fetch or the end of the wizard; absent until then. */
  onboardingSuccess?: boolean;
  /** Whose memberships the server has told; of everybody else it isn't known yet where they belong. */
  membershipsKnownOf?: string;
}

const SIGN_OUTS = [FETCH_ACCOUNT_LOGOUT_SUCCESS, FETCH_USER_DELETE_SUCCESS];

const hasConsents = ({ privacyConsentDate, termsConsentDate }: Settings) =>
  Boolean(privacyConsentDate && termsConsentDate);

/** Its emptying is what makes the root reducer empty everything else that belongs to the user. */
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
