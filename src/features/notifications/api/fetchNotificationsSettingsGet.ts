import { createApiThunk } from '@/data/api/createApiThunk';
import { get } from '@/data/api/requests';
import { FETCH_NOTIFICATIONS_SETTINGS_GET_SUCCESS } from '@/data/store/actions/notifications';

export const fetchNotificationsSettingsGet = createApiThunk({
  request: () => get('/notifications/v1.0/settings'),
  success: FETCH_NOTIFICATIONS_SETTINGS_GET_SUCCESS,
});
