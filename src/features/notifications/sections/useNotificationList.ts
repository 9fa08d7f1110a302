import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import type { ThunkCreator } from '@/data/api/createApiThunk';
import { fetchBadgeNotificationsDismiss } from '@/data/calls/badges';
import { useIsPageVisible } from '@/data/hooks/useIsPageVisible';
import { useLoad } from '@/data/hooks/useLoad';
import { useNextPage } from '@/data/hooks/useNextPage';
import { useSelectorNotifications, useSelectorNotificationsNext } from '@/data/selectors/notifications';
import { useAppDispatch } from '@/data/store/hooks';
import { fetchNotificationsGet } from '../api/fetchNotificationsGet';

/** The notifications, page by page. They begin anew whenever somebody comes back to them. */
export function useNotificationList() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const notifications = useSelectorNotifications();
  const searchQueryNext = useSelectorNotificationsNext();

  const fetchFirstPage: ThunkCreator<undefined, unknown> = () => async () => {
    await dispatch(fetchNotificationsGet({}));
    // What somebody sees is no news any more; while another page is open the mark stays.
    if (navigation.isFocused()) dispatch(fetchBadgeNotificationsDismiss()).catch(() => undefined);
  };
  const load = useLoad(fetchFirstPage, undefined);
  const isBusy = load.isLoading || load.isRefreshing;

  const refresh = () => {
    if (!isBusy) load.reload();
  };
  const onReturn = useEffectEvent(refresh);
  const isInFront = useIsPageVisible();
  useEffect(() => {
    if (isInFront) onReturn();
  }, [isInFront]);

  const hasNextPage = Boolean(searchQueryNext);
  const fetchNext = () => dispatch(fetchNotificationsGet({ searchQueryNext, lastId: notifications.at(-1)?.id }));
  const nextPage = useNextPage(hasNextPage && !isBusy ? fetchNext : undefined);

  return { load, notifications, hasNextPage, nextPage, refresh };
}
