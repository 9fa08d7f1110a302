/** Padding below the last row of a list, so that the floating button doesn't cover the row at the end of the list. */
export const FAB_CLEARANCE = 88;
