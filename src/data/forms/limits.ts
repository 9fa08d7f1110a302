/*
 * The most that forms take, and the server accepts. Nobody needs as much: what goes beyond was mistyped, or is meant to
 * spoil the app for others.
 */

/** Of what stands in one line, such as a name or a title. Files have as long ones. */
export const MAX_NAME_LENGTH = 255;
/** Of everything else that people write: posts, messages, descriptions. */
export const MAX_TEXT_LENGTH = 20_000;
/** Of seats that are booked at once, or pieces that are bought. */
export const MAX_QUANTITY = 999;
/** Of amounts in any currency, credits, rates, people, days... */
export const MAX_NUMBER = 1_000_000_000_000;
