import type { Notification } from '@/data/records/notification';
import type { NotificationSettings } from '@/data/records/notificationSettings';
import {
  FETCH_NOTIFICATIONS_GET_SUCCESS,
  FETCH_NOTIFICATIONS_SETTINGS_GET_SUCCESS,
  FETCH_NOTIFICATIONS_SETTINGS_UPDATE_SUCCESS,
} from '../actions/notifications';
import { defineSlice } from '../defineSlice';
import { mergeItemsPage } from '../lists';

interface State {
  notifications: Notification[];
  /** Query for the next page. */
  searchQueryNext?: string;
  settings?: NotificationSettings;
}

export const notificationsReducers = defineSlice<State>({
  name: 'notificationsReducers',
  initial: { notifications: [] },
  transient: ['searchQueryNext', 'settings'],
  on: (on) => {
    on(FETCH_NOTIFICATIONS_GET_SUCCESS, ({ notifications }, { meta, payload }) => {
      // The list was refetched while this page was in flight, so there would be a gap.
      if (meta.searchQueryNext && notifications.at(-1)?.id !== meta.lastId) return undefined;
      return {
        notifications: mergeItemsPage(notifications, payload.notifications, meta.searchQueryNext),
        searchQueryNext: payload.searchQueryNext || undefined,
      };
    });
    on([FETCH_NOTIFICATIONS_SETTINGS_GET_SUCCESS, FETCH_NOTIFICATIONS_SETTINGS_UPDATE_SUCCESS], (_, { payload }) => ({
      settings: payload,
    }));
  },
});
