import type { Locale, TranslatedLocale } from './locales';

/** Texts by message id, with {arguments}. */
export type Catalog = Record<string, string>;

type LoadCatalog = () => Promise<{ default: Catalog }>;

/** Translations, loaded on demand. */
export const catalogs: Record<TranslatedLocale, LoadCatalog> & { [Tag in Locale]?: LoadCatalog } = {
  de: () => import('./catalogs/de.json'),
  es: () => import('./catalogs/es.json'),
  fr: () => import('./catalogs/fr.json'),
  kk: () => import('./catalogs/kk.json'),
  ko: () => import('./catalogs/ko.json'),
  pt: () => import('./catalogs/pt.json'),
  ru: () => import('./catalogs/ru.json'),
  uk: () => import('./catalogs/uk.json'),
};
