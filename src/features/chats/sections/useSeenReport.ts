import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useIsAppActive } from '@/data/hooks/useIsAppActive';
import { useWebSocketChats } from '../client/MiddlewareWebSocketChats';

/** A server may date to the second: what was seen in the one in which it was written would stay unread. */
const SEEN_DELAY = 1000;

/** Tells the other side that the user looks at the conversation, for as long as that is so. */
export function useSeenReport(userId: string, messageCount: number) {
  const chats = useWebSocketChats();
  const isFocused = useIsFocused();
  const isAppActive = useIsAppActive();
  const isWatched = isFocused && isAppActive;

  // biome-ignore lint/correctness/useExhaustiveDependencies: each new message is seen anew.
  useEffect(() => {
    if (!isWatched) return undefined;
    const report = () => chats.reportSeen(userId);
    const timer = setTimeout(report, SEEN_DELAY);
    return () => {
      clearTimeout(timer);
      report();
    };
  }, [chats, userId, messageCount, isWatched]);
}
