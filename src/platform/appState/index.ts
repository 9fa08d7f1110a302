import { AppState } from 'react-native';
import type { AppStateService } from './types';

export const getAppState: AppStateService['getAppState'] = () => AppState.currentState;

export const subscribeAppState: AppStateService['subscribeAppState'] = (listener) => {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
};
