export interface AppBadge {
  /** The number on the app's icon; 0 takes it away. Launchers that show none ignore it. */
  setAppBadge(count: number): void;
}
