import { useAppSelector } from '@/data/store/hooks';

export const useSelectorNotifications = () => useAppSelector((state) => state.notificationsReducers.notifications);

/** Brings the next page of them, if there is one. */
export const useSelectorNotificationsNext = () =>
  useAppSelector((state) => state.notificationsReducers.searchQueryNext);

/** Absent until the server has told them. */
export const useSelectorNotificationSettings = () => useAppSelector((state) => state.notificationsReducers.settings);
