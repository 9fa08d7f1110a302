export interface AppBadge {
  /** Sets the number on the app's icon; 0 removes it. Launchers without badges ignore it. */
  setAppBadge(count: number): void;
}
