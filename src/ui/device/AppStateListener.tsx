import { useEffect, useEffectEvent } from 'react';
import { getAppState, subscribeToAppState } from '@/platform/appState';

interface AppStateListenerProps {
  onAppStateActive: () => void;
}

/**
 * Calls `onAppStateActive` when the app returns from the background. Renders nothing. On iOS, opening the notification
 * centre or a system dialog doesn't count as leaving the app.
 */
export function AppStateListener({ onAppStateActive }: AppStateListenerProps) {
  const notify = useEffectEvent(onAppStateActive);

  useEffect(() => {
    let wasActive = getAppState() !== 'background';
    return subscribeToAppState((appState) => {
      const isActive = appState === 'active';
      if (isActive === wasActive || appState === 'inactive') return;
      wasActive = isActive;
      if (isActive) notify();
    });
  }, []);

  return null;
}
