import { createContext, type ReactNode, use, useEffect } from 'react';
import type { Persistor } from '@/data/store/persistor';
import { subscribeToAppState } from '@/platform/appState';

const PersistorContext = createContext<Persistor | undefined>(undefined);

/** Returns the functions to save or delete the persisted state. */
export const usePersistor = () => use(PersistorContext);

interface PersistorProviderProps {
  persistor: Persistor;
  children: ReactNode;
}

/** Saves the state when the app goes to the background. */
export function PersistorProvider({ persistor, children }: PersistorProviderProps) {
  // The system may end the app there without an event.
  useEffect(() => subscribeToAppState((appState) => appState === 'active' || persistor.flush()), [persistor]);

  return <PersistorContext value={persistor}>{children}</PersistorContext>;
}
