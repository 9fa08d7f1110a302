import { createApiThunk } from '@/data/api/createApiThunk';
import { getSinglePage } from '@/data/api/requests';
import { FETCH_NOTIFICATIONS_GET_SUCCESS } from '@/data/store/actions/notifications';

interface NotificationsPageRequest {
  /** Cursor from the response with the previous page. */
  searchQueryNext?: string;
  /** Id of the last notification so far. The new page is inserted after it. */
  lastId?: string;
}

/** Fetches a page of the administrator's notifications, newest first. */
export const fetchNotificationsGet = createApiThunk({
  request: ({ searchQueryNext }: NotificationsPageRequest) => getSinglePage('/notifications/v1.1', searchQueryNext),
  success: FETCH_NOTIFICATIONS_GET_SUCCESS,
  meta: ({ searchQueryNext, lastId }) => ({ searchQueryNext, lastId }),
});
