/** Haptic feedback. Returns at once, and does nothing on devices without it. */
export interface Haptics {
  /** An action of the user has succeeded. */
  playSuccess(): void;
  /** Light haptic feedback when an option is selected. */
  playSelection(): void;
}
