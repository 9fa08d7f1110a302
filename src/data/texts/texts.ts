import type { IntlShape } from 'react-intl';

/** Returns texts and numbers as a string, and an empty string for anything else. */
const toText = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value) : '');

export function isStringTrimmedEmpty(value: unknown): boolean {
  return toText(value).trim() === '';
}

/** Removes invisible characters that change the text direction, and trims the text. */
export const removeDirectionMarks = (text: string): string =>
  text.replace(/[\u200e\u200f\u202a-\u202e\u2066-\u2069]/g, '').trim();

/** Returns a dash for an empty text. */
export const formatOptionalText = (text: string | undefined) => (isStringTrimmedEmpty(text) ? '-' : text);

export const getLines = (text: string): string[] => text.split(/\r\n|[\n\r\u2028\u2029]/);

/** Replaces line breaks by spaces, for places with a single line. */
export const joinLines = (text: string): string => getLines(text).join(' ');

/** Joins texts. Ignores all other values. */
export function join(parts: unknown[], separator = ' '): string {
  return parts.filter((part) => typeof part === 'string').join(separator);
}

/** Returns the sort key of a text for `compareTexts`. */
export function getStringToCompare(value: unknown): string {
  return toText(value).trim().toLowerCase();
}

/**
 * Compares texts alphabetically, and numbers in them by value. `localeCompare` would do the same, but is too slow on
 * phones, because it creates a new collator for each comparison.
 */
export const compareTexts = new Intl.Collator(undefined, { numeric: true }).compare;

/** Capitalizes the first letter. Keeps the others, because some languages capitalize nouns. */
export const capitalize = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/** Converts a text to lower case for use within a sentence. Not in German, because it capitalizes nouns. */
export function lowercaseWithinSentence(text: string, { locale }: Pick<IntlShape, 'locale'>): string {
  return locale.startsWith('de') ? text : text.toLocaleLowerCase(locale);
}
