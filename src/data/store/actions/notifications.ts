import type { Notification } from '@/data/records/notification';
import type { NotificationSettings } from '@/data/records/notificationSettings';
import { defineResponseAction } from '../defineAction';

/**
 * `searchQueryNext` in `meta` is what the page was asked for with, and `lastId` the notification that was the last one
 * then.
 */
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
