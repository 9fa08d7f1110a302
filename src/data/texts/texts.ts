import type { IntlShape } from 'react-intl';

/** A value's text; nothing for an absent one, or one that can't be read. */
const getText = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value) : '');

export function isStringTrimmedEmpty(value: unknown): boolean {
  return getText(value).trim() === '';
}

export const getLines = (text: string): string[] => text.split(/\r\n|[\n\r\u2028\u2029]/);

/** A text for where one line stands. Pasted ones may have more. */
export const joinLines = (text: string): string => getLines(text).join(' ');

/** Joins the texts of a list; absent members and everything else that is no text are left out. */
export function join(parts: unknown[], separator = ' '): string {
  return parts.filter((part) => typeof part === 'string').join(separator);
}

/** The key by which lists sort a text, with `compareTexts`. */
export function getStringToCompare(value: unknown): string {
  return getText(value).trim().toLowerCase();
}

/**
 * Orders texts as people read them, and the numbers in them by what they count. `localeCompare` does too, but prepares
 * anew for each pair, which phones feel.
 */
export const compareTexts = new Intl.Collator(undefined, { numeric: true }).compare;

/** A word that stands alone. Its other letters stay as they are: some languages write nouns with a capital one. */
export const capitalize = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/** Text that stands within a sentence or after a number. German nouns keep their capital letter there. */
export function lowercaseWithinSentence(text: string, { locale }: Pick<IntlShape, 'locale'>): string {
  return locale.startsWith('de') ? text : text.toLocaleLowerCase(locale);
}
