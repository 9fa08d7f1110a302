import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { useAppStore } from '@/data/store/hooks';
import { type Persistor, startPersistor } from '@/data/store/persistor';
import { subscribeAppState } from '@/platform/appState';
import { storage } from '@/platform/storage';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';

const PersistorContext = createContext<Persistor | undefined>(undefined);

/** The handle on what is stored on the device. */
export const usePersistor = () => useContext(PersistorContext);

/** Holds everything below back until the last stored state is in the store again. */
export function PersistorProvider({ children }: { children: ReactNode }) {
  const store = useAppStore();
  const [persistor, setPersistor] = useState<Persistor>();

  useEffect(() => {
    startPersistor(store, storage).then(setPersistor);
  }, [store]);

  // The system may end an app in the background without a word.
  useEffect(() => subscribeAppState((appState) => appState === 'active' || persistor?.flush()), [persistor]);

  if (!persistor) return <PageBodyLoading />;
  return <PersistorContext value={persistor}>{children}</PersistorContext>;
}
