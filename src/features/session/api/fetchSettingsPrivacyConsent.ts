import { createApiThunk } from '@/data/api/createApiThunk';
import { put } from '@/data/api/requests';
import { FETCH_SETTINGS_PRIVACY_CONSENT_SUCCESS } from '@/data/store/actions/session';

/** Records that the user has accepted the privacy policy. */
export const fetchSettingsPrivacyConsent = createApiThunk({
  request: () => put('/settings/v1.0/privacy'),
  success: FETCH_SETTINGS_PRIVACY_CONSENT_SUCCESS,
});
