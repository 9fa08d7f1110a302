/** Below the last row of a list, so that the button that floats over the list never hides it for good. */
export const FAB_CLEARANCE = 88;
