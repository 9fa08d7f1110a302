import { createApiThunk } from '@/data/api/createApiThunk';
import { put } from '@/data/api/requests';
import type { NotificationSettings } from '@/data/records/notificationSettings';
import { FETCH_NOTIFICATIONS_SETTINGS_UPDATE_SUCCESS } from '@/data/store/actions/notifications';

/** Replaces the settings of whole areas. Areas that are left out stay unchanged. */
export const fetchNotificationsSettingsUpdate = createApiThunk({
  request: (areas: Partial<NotificationSettings>) => put('/notifications/v1.0/settings', areas),
  success: FETCH_NOTIFICATIONS_SETTINGS_UPDATE_SUCCESS,
});
