import type { AppStateStatus } from 'react-native';

export interface AppStateService {
  getAppState(): AppStateStatus;
  /** Subscribes to changes of the app state ("active", "inactive", "background"). Returns the unsubscribe function. */
  subscribeToAppState(listener: (appState: AppStateStatus) => void): () => void;
  /** Resolves when the app is in the foreground. */
  waitUntilActive(): Promise<void>;
  /** Resolves when the app has left the foreground. */
  waitUntilInactive(): Promise<void>;
}
