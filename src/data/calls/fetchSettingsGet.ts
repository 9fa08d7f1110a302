import { createApiThunk } from '@/data/api/createApiThunk';
import { get } from '@/data/api/requests';
import type { Settings } from '@/data/records/settings';
import { FETCH_SETTINGS_GET_SUCCESS } from '@/data/store/actions/session';
import { getAvailableLanguages } from '@/i18n/locales';

/** Fetches the signed-in user with their settings. If the session has ended, the store removes the user's data. */
export const fetchSettingsGet = createApiThunk({
  request: () => get('/settings/v1.0'),
  success: FETCH_SETTINGS_GET_SUCCESS,
  payload: (settings: Settings) => ({ ...settings, locale: getAvailableLanguages(settings.locale) }),
});
