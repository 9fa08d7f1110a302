import { useAppSelector } from '@/data/store/hooks';

export const useSelectorNotifications = () => useAppSelector((state) => state.notificationsReducers.notifications);

/** Returns the query for the next page of notifications, if there is one. */
export const useSelectorNextNotificationsQuery = () =>
  useAppSelector((state) => state.notificationsReducers.searchQueryNext);

/** Undefined until they are loaded. */
export const useSelectorNotificationSettings = () => useAppSelector((state) => state.notificationsReducers.settings);
