/* Maximum values in forms, which the server checks, too. Larger values are typos or abuse. */

/** For texts of one line, such as names and titles, and for file names. */
export const MAX_NAME_LENGTH = 255;
/** For all other texts, such as posts, messages and descriptions. */
export const MAX_TEXT_LENGTH = 20_000;
/** For the number of seats in a booking, or of items in an order. */
export const MAX_QUANTITY = 999;
/** For other numbers: amounts of money or credits, rates, numbers of people or days. */
export const MAX_NUMBER = 1_000_000_000_000;
