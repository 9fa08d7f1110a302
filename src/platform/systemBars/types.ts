/** The status bar and the navigation bar around the app. The system brings them back when the app was away. */
export interface SystemBars {
  hideSystemBars(): void;
}
