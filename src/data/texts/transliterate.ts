/**
 * Until the tables for other scripts are loaded, this only removes accents. The tables are big, and only searches need
 * them.
 */
let transliterateLetters = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '');
/** Whether the tables are loaded, so that results can be cached. */
export let areTablesLoaded = false;
import('any-ascii').then(
  (tables) => {
    transliterateLetters = tables.default;
    areTablesLoaded = true;
  },
  () => undefined,
);

/** Converts a text to Latin letters without accents, according to its pronunciation. */
export function transliterate(text: string): string {
  return text
    .normalize('NFC')
    .replace(/[^\0-\x7F]+/g, transliterateLetters)
    .replace(/[`^]/g, '');
}
