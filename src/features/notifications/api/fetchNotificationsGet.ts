import { getPage } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_NOTIFICATIONS_GET_SUCCESS } from '@/data/store/actions/notifications';

interface PageRequest {
  /** Asks for the page after the one that brought it. */
  searchQueryNext?: string;
  /** The notification behind which that page belongs. */
  lastId?: string;
}

/** What happened at the user's locations, the newest first. */
export const fetchNotificationsGet = storeCall({
  request: ({ searchQueryNext }: PageRequest) => getPage('/notifications/v1.1', searchQueryNext),
  success: FETCH_NOTIFICATIONS_GET_SUCCESS,
  meta: ({ searchQueryNext, lastId }) => ({ searchQueryNext, lastId }),
});
