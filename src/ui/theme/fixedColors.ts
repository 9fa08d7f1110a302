/** Two colours that stay the same in every theme. */

/** Warnings and pending states. */
export const colorWarning = '#FCC934';

/** Success, and bookings and events in progress. */
export const colorSuccess = '#5BB974';
