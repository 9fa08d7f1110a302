import { useEffect, useEffectEvent } from 'react';
import { getAppState, subscribeAppState } from '@/platform/appState';

interface AppStateListenerProps {
  /** The app came back to the front. */
  onAppStateActive?: () => void;
  onAppStateHidden?: () => void;
}

/**
 * Hears of the app leaving the front and coming back for as long as it is drawn; shows nothing. An iPhone that shows its
 * notifications or a question over the app has not left it.
 */
export function AppStateListener({ onAppStateActive, onAppStateHidden }: AppStateListenerProps) {
  const tell = useEffectEvent((isActive: boolean) => (isActive ? onAppStateActive : onAppStateHidden)?.());

  useEffect(() => {
    let wasActive = getAppState() !== 'background';
    return subscribeAppState((appState) => {
      const isActive = appState === 'active';
      if (isActive === wasActive || appState === 'inactive') return;
      wasActive = isActive;
      tell(isActive);
    });
  }, []);

  return null;
}
