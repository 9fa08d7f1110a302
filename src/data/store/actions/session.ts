import type { Settings } from '@/data/records/settings';
import type { User } from '@/data/records/user';
import { defineAction, defineResponseAction, defineVoidAction } from '../defineAction';

/** The session has expired. */
export const FETCH_FAILURE_UNAUTHORIZED = defineAction('FETCH_FAILURE_UNAUTHORIZED');
export const FETCH_ACCOUNT_LOGOUT_SUCCESS = defineVoidAction('FETCH_ACCOUNT_LOGOUT_SUCCESS');

/** No slice handles these two actions, because the session is a cookie. */
export const FETCH_AUTH_EMAIL_CODE_REQUEST_SUCCESS = defineVoidAction('FETCH_AUTH_EMAIL_CODE_REQUEST_SUCCESS');
export const FETCH_AUTH_EMAIL_CODE_VALIDATE_AUTH_SUCCESS = defineVoidAction(
  'FETCH_AUTH_EMAIL_CODE_VALIDATE_AUTH_SUCCESS',
);

export const FETCH_SETTINGS_GET_SUCCESS = defineResponseAction<Settings>('FETCH_SETTINGS_GET_SUCCESS');
/** The settings couldn't be fetched: there is no connection, or the session has expired. */
export const FETCH_SETTINGS_GET_FAILURE = defineAction('FETCH_SETTINGS_GET_FAILURE');
/** No slice handles this action, because the email address changes only after the user has entered the code. */
export const FETCH_SETTINGS_EMAIL_SEND_CODE_SUCCESS = defineVoidAction('FETCH_SETTINGS_EMAIL_SEND_CODE_SUCCESS');
export const FETCH_SETTINGS_EMAIL_CREATE_SUCCESS = defineResponseAction<{ email: string }, { success: true }>(
  'FETCH_SETTINGS_EMAIL_CREATE_SUCCESS',
);
export const FETCH_SETTINGS_PRIVACY_CONSENT_SUCCESS = defineResponseAction<{ privacyConsentDate: string }>(
  'FETCH_SETTINGS_PRIVACY_CONSENT_SUCCESS',
);
export const FETCH_SETTINGS_TERMS_CONSENT_SUCCESS = defineResponseAction<{ termsConsentDate: string }>(
  'FETCH_SETTINGS_TERMS_CONSENT_SUCCESS',
);
export const FETCH_SETTINGS_USER_UPDATE_SUCCESS = defineResponseAction<{ user: User }>(
  'FETCH_SETTINGS_USER_UPDATE_SUCCESS',
);
/** The user has finished the onboarding. */
export const SETTINGS_ONBOARDING_SUCCESS = defineAction('SETTINGS_ONBOARDING_SUCCESS');
