import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { StoreCall } from '@/data/api/storeCall';
import { fetchBadgeNotificationsDismiss } from '@/data/calls/badges';
import { useLoad } from '@/data/hooks/useLoad';
import { useSelectorNotifications, useSelectorNotificationsNext } from '@/data/selectors/notifications';
import { useAppDispatch } from '@/data/store/hooks';
import { fetchNotificationsGet } from '../api/fetchNotificationsGet';

/** The notifications, page by page. They begin anew whenever somebody comes back to them. */
export function useNotificationList() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const notifications = useSelectorNotifications();
  const searchQueryNext = useSelectorNotificationsNext();
  const [isPulled, setIsPulled] = useState(false);
  const [isLoadingNext, setIsLoadingNext] = useState(false);
  const isAskingNext = useRef(false);

  const fetchFirstPage: StoreCall<undefined, unknown> = () => async () => {
    await dispatch(fetchNotificationsGet({}));
    // What somebody sees is no news any more; while another page is open the mark stays.
    if (navigation.isFocused()) dispatch(fetchBadgeNotificationsDismiss()).catch(() => undefined);
  };
  const load = useLoad(fetchFirstPage, undefined);
  const isBusy = load.isLoading || load.isRefreshing;

  const refreshUnseen = () => {
    if (!isBusy) load.reload();
  };
  const onFocus = useEffectEvent(refreshUnseen);
  useEffect(() => navigation.addListener('focus', () => onFocus()), [navigation]);

  const refresh = async () => {
    if (isBusy) return;
    setIsPulled(true);
    await load.reload();
    setIsPulled(false);
  };

  const loadNext = async () => {
    if (!searchQueryNext || isBusy || isAskingNext.current) return;
    isAskingNext.current = true;
    setIsLoadingNext(true);
    await dispatch(fetchNotificationsGet({ searchQueryNext, lastId: notifications.at(-1)?.id })).catch(() => undefined);
    isAskingNext.current = false;
    setIsLoadingNext(false);
  };

  const hasNextPage = Boolean(searchQueryNext);
  return { load, notifications, isPulled, hasNextPage, isLoadingNext, refresh, refreshUnseen, loadNext };
}
