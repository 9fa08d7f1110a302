import { createApiThunk } from '@/data/api/createApiThunk';
import { put } from '@/data/api/requests';
import { FETCH_SETTINGS_TERMS_CONSENT_SUCCESS } from '@/data/store/actions/session';

/** Records that the user has accepted the terms of use. */
export const fetchSettingsTermsConsent = createApiThunk({
  request: () => put('/settings/v1.0/terms'),
  success: FETCH_SETTINGS_TERMS_CONSENT_SUCCESS,
});
