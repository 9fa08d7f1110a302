/** The tables of all scripts are big, and only searches need them: until they have followed, accents alone are dropped. */
let transliterateLetters = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '');
/** The tables have followed: what is spelled now stays as it is. */
export let areTablesLoaded = false;
import('any-ascii').then(
  (tables) => {
    transliterateLetters = tables.default;
    areTablesLoaded = true;
  },
  () => undefined,
);

/** Spells a text in plain Latin letters, as it sounds and without accents. */
export function transliterate(text: string): string {
  return text
    .normalize('NFC')
    .replace(/[^\0-\x7F]+/g, transliterateLetters)
    .replace(/[`^]/g, '');
}
