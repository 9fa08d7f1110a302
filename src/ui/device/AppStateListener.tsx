import { useEffect, useEffectEvent } from 'react';
import { getAppState, subscribeAppState } from '@/platform/appState';

interface AppStateListenerProps {
  /** The app came back to the front. */
  onAppStateActive: () => void;
}

/**
 * Hears of the app coming back to the front for as long as it is drawn; shows nothing. An iPhone that shows its
 * notifications or a question over the app has not left it.
 */
export function AppStateListener({ onAppStateActive }: AppStateListenerProps) {
  const tell = useEffectEvent(onAppStateActive);

  useEffect(() => {
    let wasActive = getAppState() !== 'background';
    return subscribeAppState((appState) => {
      const isActive = appState === 'active';
      if (isActive === wasActive || appState === 'inactive') return;
      wasActive = isActive;
      if (isActive) tell();
    });
  }, []);

  return null;
}
