import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { useResumeCount } from '@/data/hooks/useResumeCount';
import { useAppStore } from '@/data/store/hooks';
import { type ChatClient, getWebSocketChats } from './getWebSocketChats';

const WebSocketChatsContext = createContext<ChatClient | undefined>(undefined);

/** Keeps the chat WebSocket connected while mounted. */
export function MiddlewareWebSocketChats({ children }: { children: ReactNode }) {
  const store = useAppStore();
  const [chats] = useState(() => getWebSocketChats({ store }));

  // Reconnect when the app resumes, because the connection may have died without a close event while the app was
  // suspended.
  const resumeCount = useResumeCount();

  // biome-ignore lint/correctness/useExhaustiveDependencies: reconnects each time the app resumes.
  useEffect(() => {
    chats.connect();
    return chats.stop;
  }, [chats, resumeCount]);

  return <WebSocketChatsContext value={chats}>{children}</WebSocketChatsContext>;
}

export function useWebSocketChats(): ChatClient {
  const chats = useContext(WebSocketChatsContext);
  if (!chats) throw new Error('useWebSocketChats must be used inside MiddlewareWebSocketChats.');
  return chats;
}
