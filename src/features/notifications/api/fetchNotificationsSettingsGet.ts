import { get } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_NOTIFICATIONS_SETTINGS_GET_SUCCESS } from '@/data/store/actions/notifications';

export const fetchNotificationsSettingsGet = storeCall({
  request: () => get('/notifications/v1.0/settings'),
  success: FETCH_NOTIFICATIONS_SETTINGS_GET_SUCCESS,
});
