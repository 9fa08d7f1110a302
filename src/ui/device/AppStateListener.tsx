import { useEffect, useEffectEvent } from 'react';
import { getAppState, subscribeAppState } from '@/platform/appState';

interface AppStateListenerProps {
  /** The app came back to the front. */
  onAppStateActive?: () => void;
  onAppStateHidden?: () => void;
}

/** Hears of the app leaving the front and coming back for as long as it is drawn; shows nothing. */
export function AppStateListener({ onAppStateActive, onAppStateHidden }: AppStateListenerProps) {
  const tell = useEffectEvent((isActive: boolean) => (isActive ? onAppStateActive : onAppStateHidden)?.());

  useEffect(() => {
    let wasActive = getAppState() === 'active';
    return subscribeAppState((appState) => {
      const isActive = appState === 'active';
      // An app that is hidden goes through several states.
      if (isActive === wasActive) return;
      wasActive = isActive;
      tell(isActive);
    });
  }, []);

  return null;
}
