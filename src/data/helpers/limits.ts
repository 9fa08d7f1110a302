/*
 * The most that forms take, and the server accepts. Nobody needs as much: what goes beyond was mistyped, or is meant to
 * spoil the app for others.
 */

/** Of what stands in one line, such as a name or a title. Files have as long ones. */
export const LONGEST_NAME = 255;
/** Of everything else that people write: posts, messages, descriptions. */
export const LONGEST_TEXT = 20_000;
/** Of seats that are booked at once, or pieces that are bought. */
export const GREATEST_QUANTITY = 999;
/** Of amounts in any currency, credits, rates, people, days... */
export const GREATEST_NUMBER = 1_000_000_000_000;
