/**
 * What the state of something shows in, the same by day and by night: dots, icons and surfaces. For texts the theme has a
 * tone of each that can be read, such as `warningText`.
 */
export const stateColors = {
  /** Success, and bookings and events that are taking place. */
  success: '#5BB974',
  /** Warnings, and what is still to come. */
  warning: '#FCC934',
  /** What somebody is working on. */
  progress: '#4ECDE6',
} as const;

export type StateColorName = keyof typeof stateColors;
