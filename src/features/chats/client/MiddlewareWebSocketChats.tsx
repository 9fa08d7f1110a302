import { createContext, type ReactNode, useContext, useEffect, useRef, useState } from 'react';
import { MINUTE } from '@/data/helpers/durations';
import { useAppStore } from '@/data/store/hooks';
import { AppStateListener } from '@/ui/device/AppStateListener';
import { getWebSocketChats, type WebSocketChats } from './getWebSocketChats';

const WebSocketChatsContext = createContext<WebSocketChats | undefined>(undefined);

/** Keeps the app connected to the chats for as long as it is there. */
export function MiddlewareWebSocketChats({ children }: { children: ReactNode }) {
  const store = useAppStore();
  const [chats] = useState(() => getWebSocketChats({ store }));

  useEffect(() => {
    chats.connect();
    return chats.stop;
  }, [chats]);

  // A phone that sleeps may lose the connection without a word: messages would seem to be sent, and none would come.
  const hiddenSince = useRef(0);
  const noteTime = () => {
    hiddenSince.current = Date.now();
  };
  const connectAnew = () => {
    if (Date.now() - hiddenSince.current > MINUTE) chats.connect();
  };

  return (
    <WebSocketChatsContext value={chats}>
      <AppStateListener onAppStateHidden={noteTime} onAppStateActive={connectAnew} />
      {children}
    </WebSocketChatsContext>
  );
}

export function useWebSocketChats(): WebSocketChats {
  const chats = useContext(WebSocketChatsContext);
  if (!chats) throw new Error('There are no chats around this screen.');
  return chats;
}
