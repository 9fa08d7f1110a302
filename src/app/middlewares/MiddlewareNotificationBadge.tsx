import { useEffect } from 'react';
import { useSelectorChatsBadge, useSelectorLocationsBadge } from '@/data/selectors/badges';
import { setAppBadge } from '@/platform/appBadge';

/** Shows on the app's icon how much waits in the chats and at the locations. */
export function MiddlewareNotificationBadge() {
  const count = useSelectorChatsBadge() + useSelectorLocationsBadge();

  useEffect(() => {
    setAppBadge(count);
  }, [count]);
  useEffect(() => () => setAppBadge(0), []);

  return null;
}
