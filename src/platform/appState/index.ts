import { AppState } from 'react-native';
import type { AppStateService } from './types';

export const getAppState: AppStateService['getAppState'] = () => AppState.currentState;

export const subscribeAppState: AppStateService['subscribeAppState'] = (listener) => {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
};

const until = (isWanted: () => boolean) =>
  new Promise<void>((resolve) => {
    if (isWanted()) return resolve();
    const end = subscribeAppState(() => {
      if (!isWanted()) return;
      end();
      resolve();
    });
  });

const isInFront = () => getAppState() === 'active';

export const untilInFront: AppStateService['untilInFront'] = () => until(isInFront);
export const untilAway: AppStateService['untilAway'] = () => until(() => !isInFront());
