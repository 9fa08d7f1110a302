import type { Notification } from '@/data/records/notification';
import type { NotificationSettings } from '@/data/records/notificationSettings';
import {
  FETCH_NOTIFICATIONS_GET_SUCCESS,
  FETCH_NOTIFICATIONS_SETTINGS_GET_SUCCESS,
  FETCH_NOTIFICATIONS_SETTINGS_UPDATE_SUCCESS,
} from '../actions/notifications';
import { defineSlice } from '../defineSlice';
import { itemsPageReducer } from '../lists';

interface State {
  notifications: Notification[];
  settings?: NotificationSettings;
}

export const notificationsReducers = defineSlice<State>({
  name: 'notificationsReducers',
  initial: { notifications: [] },
  transient: ['settings'],
  on: (on) => {
    on(FETCH_NOTIFICATIONS_GET_SUCCESS, ({ notifications }, { meta, payload }) => ({
      notifications: itemsPageReducer(notifications, payload.notifications, meta.searchQueryNext),
    }));
    on([FETCH_NOTIFICATIONS_SETTINGS_GET_SUCCESS, FETCH_NOTIFICATIONS_SETTINGS_UPDATE_SUCCESS], (_, { payload }) => ({
      settings: payload,
    }));
  },
});
