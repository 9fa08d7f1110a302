import type { AppStateStatus } from 'react-native';

export interface AppStateService {
  getAppState(): AppStateStatus;
  /** Tells of every change ("active", "inactive", "background"); returns the function that ends it. */
  subscribeAppState(listener: (appState: AppStateStatus) => void): () => void;
  /** Resolves as soon as somebody has the app in front of them. */
  untilInFront(): Promise<void>;
  /** Resolves as soon as something else is in front. */
  untilAway(): Promise<void>;
}
