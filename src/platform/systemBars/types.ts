/** Status bar and navigation bar. The system shows them again when the app was in the background. */
export interface SystemBars {
  hideSystemBars(): void;
}
