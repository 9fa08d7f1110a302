import type { ProductTerm } from './productTerms';

/** What the checks of the translations know of a language. */
export interface LanguageRules {
  /** The arguments follow one another as in English. */
  keepsArgumentOrder?: true;
  /** Two to four things are said otherwise than five: "2 бронирования", "5 бронирований". */
  hasFewForm?: true;
  /** The letters of the language, where they are not Latin. */
  letters?: RegExp;
  /** Words in Latin letters that stay as they are, beside the names of outside services. */
  latinWords?: string[];
  /** Forms that don't belong into the app, each with the reason: a wrong address, a wrong mark. */
  wrong: Record<string, RegExp>;
  /** The words for what the app is about: an English text with the one needs the other. */
  terms: Record<ProductTerm, RegExp>;
  /** The ids that may fail a check, by its name. */
  exceptions: { [Check in CheckName | (string & {})]?: string[] };
}

export type CheckName =
  'arguments' | 'translated' | 'letters' | 'mixed letters' | 'final mark' | 'blanks' | 'terms' | 'few';
