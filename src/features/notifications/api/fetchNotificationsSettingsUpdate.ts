import { put } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { NotificationSettings } from '@/data/records/notificationSettings';
import { FETCH_NOTIFICATIONS_SETTINGS_UPDATE_SUCCESS } from '@/data/store/actions/notifications';

/** Takes whole areas; the others stay as they are. */
export const fetchNotificationsSettingsUpdate = storeCall({
  request: (areas: Partial<NotificationSettings>) => put('/notifications/v1.0/settings', areas),
  success: FETCH_NOTIFICATIONS_SETTINGS_UPDATE_SUCCESS,
});
