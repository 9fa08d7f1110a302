/**
 * Colours of dots, icons and surfaces for the state of something, in light and dark mode. For texts, the theme has
 * readable tones, such as `warningText`.
 */
export const stateColors = {
  /** Success, and bookings and events that are taking place. */
  success: '#5BB974',
  /** Warnings, and upcoming bookings and events. */
  warning: '#FCC934',
  /** Tasks in progress. */
  progress: '#4ECDE6',
} as const;

export type StateColorName = keyof typeof stateColors;
