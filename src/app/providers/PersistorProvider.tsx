import { createContext, type ReactNode, use, useEffect } from 'react';
import type { Persistor } from '@/data/store/persistor';
import { subscribeAppState } from '@/platform/appState';

const PersistorContext = createContext<Persistor | undefined>(undefined);

/** The handle on what is stored on the device. */
export const usePersistor = () => use(PersistorContext);

interface PersistorProviderProps {
  persistor: Persistor;
  children: ReactNode;
}

/** Lets the device store what the app knows before it is put away. */
export function PersistorProvider({ persistor, children }: PersistorProviderProps) {
  // The system may end an app in the background without a word.
  useEffect(() => subscribeAppState((appState) => appState === 'active' || persistor.flush()), [persistor]);

  return <PersistorContext value={persistor}>{children}</PersistorContext>;
}
