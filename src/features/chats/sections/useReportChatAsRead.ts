import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useIsAppActive } from '@/data/hooks/useIsAppActive';
import { useWebSocketChats } from '../client/MiddlewareWebSocketChats';

/**
 * Some servers store times in whole seconds. A message that is read within the second in which it was sent would stay
 * unread.
 */
const REPORT_DELAY = 1000;

/** Reports a conversation as read while the user looks at it: shortly after each message, and when they leave. */
export function useReportChatAsRead(userId: string, messageCount: number) {
  const chats = useWebSocketChats();
  const isFocused = useIsFocused();
  const isAppActive = useIsAppActive();
  const isVisible = isFocused && isAppActive;

  // biome-ignore lint/correctness/useExhaustiveDependencies: also reports each new message.
  useEffect(() => {
    if (!isVisible) return undefined;
    const report = () => chats.reportSeen(userId);
    const timer = setTimeout(report, REPORT_DELAY);
    return () => {
      clearTimeout(timer);
      // The user may leave before the timer has fired, and has read the messages anyway.
      report();
    };
  }, [chats, userId, messageCount, isVisible]);
}
