import { AppState } from 'react-native';
import type { AppStateService } from './types';

export const getAppState: AppStateService['getAppState'] = () => AppState.currentState;

export const subscribeToAppState: AppStateService['subscribeToAppState'] = (listener) => {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
};

const waitForAppState = (isWanted: () => boolean) =>
  new Promise<void>((resolve) => {
    if (isWanted()) return resolve();
    const end = subscribeToAppState(() => {
      if (!isWanted()) return;
      end();
      resolve();
    });
  });

const isAppActive = () => getAppState() === 'active';

export const waitUntilActive: AppStateService['waitUntilActive'] = () => waitForAppState(isAppActive);
export const waitUntilInactive: AppStateService['waitUntilInactive'] = () => waitForAppState(() => !isAppActive());
