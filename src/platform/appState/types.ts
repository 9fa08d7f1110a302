import type { AppStateStatus } from 'react-native';

export interface AppStateService {
  getAppState(): AppStateStatus;
  /** Tells of every change ("active", "inactive", "background"); returns the function that ends it. */
  subscribeAppState(listener: (appState: AppStateStatus) => void): () => void;
}
