import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import type { ThunkCreator } from '@/data/api/createApiThunk';
import { fetchBadgeNotificationsDismiss } from '@/data/calls/badges';
import { useIsPageVisible } from '@/data/hooks/useIsPageVisible';
import { useLoad } from '@/data/hooks/useLoad';
import { useNextPage } from '@/data/hooks/useNextPage';
import { useSelectorNextNotificationsQuery, useSelectorNotifications } from '@/data/selectors/notifications';
import { useAppDispatch } from '@/data/store/hooks';
import { fetchNotificationsGet } from '../api/fetchNotificationsGet';

/** Returns the paginated notifications. Refetches the first page whenever the user returns to the list. */
export function useNotificationList() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const notifications = useSelectorNotifications();
  const searchQueryNext = useSelectorNextNotificationsQuery();

  const fetchFirstPage: ThunkCreator<undefined, unknown> = () => async () => {
    await dispatch(fetchNotificationsGet({}));
    // The user has seen the new notifications, so remove the badge. Keep it if another page is open.
    if (navigation.isFocused()) dispatch(fetchBadgeNotificationsDismiss()).catch(() => undefined);
  };
  const load = useLoad(fetchFirstPage, undefined);
  const isBusy = load.isLoading || load.isRefreshing;

  const refresh = () => {
    if (!isBusy) load.reload();
  };
  const onReturn = useEffectEvent(refresh);
  const isPageVisible = useIsPageVisible();
  useEffect(() => {
    if (isPageVisible) onReturn();
  }, [isPageVisible]);

  const hasNextPage = Boolean(searchQueryNext);
  const fetchNext = () => dispatch(fetchNotificationsGet({ searchQueryNext, lastId: notifications.at(-1)?.id }));
  const nextPage = useNextPage(hasNextPage && !isBusy ? fetchNext : undefined);

  return { load, notifications, hasNextPage, nextPage, refresh };
}
