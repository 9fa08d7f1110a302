import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { useResumeCount } from '@/data/hooks/useResumeCount';
import { useAppStore } from '@/data/store/hooks';
import { getWebSocketChats, type WebSocketChats } from './getWebSocketChats';

const WebSocketChatsContext = createContext<WebSocketChats | undefined>(undefined);

/** Keeps the app connected to the chats for as long as it is there. */
export function MiddlewareWebSocketChats({ children }: { children: ReactNode }) {
  const store = useAppStore();
  const [chats] = useState(() => getWebSocketChats({ store }));

  // A phone that sleeps may lose the connection without a word: messages would seem to be sent, and none would come.
  const wakes = useResumeCount();

  // biome-ignore lint/correctness/useExhaustiveDependencies: every time that the phone wakes up it connects anew
  useEffect(() => {
    chats.connect();
    return chats.stop;
  }, [chats, wakes]);

  return <WebSocketChatsContext value={chats}>{children}</WebSocketChatsContext>;
}

export function useWebSocketChats(): WebSocketChats {
  const chats = useContext(WebSocketChatsContext);
  if (!chats) throw new Error('There are no chats around this screen.');
  return chats;
}
