import type { Locale, TranslatedLocale } from './locales';

/** Texts by message id, with {arguments}. */
export type Translations = Record<string, string>;

type LoadTranslations = () => Promise<{ default: Translations }>;

/** Translations, loaded on demand. */
export const translationLoaders: Record<TranslatedLocale, LoadTranslations> & { [Tag in Locale]?: LoadTranslations } = {
  de: () => import('./translations/de.json'),
  es: () => import('./translations/es.json'),
  fr: () => import('./translations/fr.json'),
  kk: () => import('./translations/kk.json'),
  ko: () => import('./translations/ko.json'),
  pt: () => import('./translations/pt.json'),
  ru: () => import('./translations/ru.json'),
  uk: () => import('./translations/uk.json'),
};
