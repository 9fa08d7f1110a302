import { createApiThunk } from '@/data/api/createApiThunk';
import { getSinglePage } from '@/data/api/requests';
import { FETCH_NOTIFICATIONS_GET_SUCCESS } from '@/data/store/actions/notifications';

interface NotificationsPageRequest {
  /** Asks for the page after the one that brought it. */
  searchQueryNext?: string;
  /** The notification behind which that page belongs. */
  lastId?: string;
}

/** What happened at the user's locations, the newest first. */
export const fetchNotificationsGet = createApiThunk({
  request: ({ searchQueryNext }: NotificationsPageRequest) => getSinglePage('/notifications/v1.1', searchQueryNext),
  success: FETCH_NOTIFICATIONS_GET_SUCCESS,
  meta: ({ searchQueryNext, lastId }) => ({ searchQueryNext, lastId }),
});
