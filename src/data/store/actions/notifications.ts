import type { Notification } from '@/data/records/notification';
import type { NotificationSettings } from '@/data/records/notificationSettings';
import { defineResponseAction } from '../defineAction';

/** `meta.searchQueryNext` is the query of this page, and `meta.lastId` the last notification when it was requested. */
export const FETCH_NOTIFICATIONS_GET_SUCCESS = defineResponseAction<
  { notifications: Notification[]; searchQueryNext?: string | null },
  { searchQueryNext?: string | null; lastId?: string }
>('FETCH_NOTIFICATIONS_GET_SUCCESS');
export const FETCH_NOTIFICATIONS_SETTINGS_GET_SUCCESS = defineResponseAction<NotificationSettings>(
  'FETCH_NOTIFICATIONS_SETTINGS_GET_SUCCESS',
);
export const FETCH_NOTIFICATIONS_SETTINGS_UPDATE_SUCCESS = defineResponseAction<NotificationSettings>(
  'FETCH_NOTIFICATIONS_SETTINGS_UPDATE_SUCCESS',
);
