import { useEffect } from 'react';
import { useSelectorChatsBadge, useSelectorLocationsBadge } from '@/data/selectors/badges';
import { setAppBadge } from '@/platform/appBadge';

/** Shows the number of unread chats and location updates on the app's icon. */
export function MiddlewareNotificationBadge() {
  const count = useSelectorChatsBadge() + useSelectorLocationsBadge();

  useEffect(() => {
    setAppBadge(count);
  }, [count]);
  useEffect(() => () => setAppBadge(0), []);

  return null;
}
