/** Haptic feedback. Returns at once, and does nothing on devices without it. */
export interface Haptics {
  /** Played when the server has confirmed a payment or submission. */
  notificationAsyncSuccess(): void;
  /** Light feedback, played when an option is selected. */
  selectionAsync(): void;
}
