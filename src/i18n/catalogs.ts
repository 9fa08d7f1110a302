import type { Locale } from './locales';

/** Texts by message id, with their {arguments}. */
export type Catalog = Record<string, string>;

/** The translations, each read only when its locale is shown. English texts stand in the code. */
export const catalogs: { [Tag in Locale]?: () => Promise<{ default: Catalog }> } = {
  de: () => import('./catalogs/de.json'),
  es: () => import('./catalogs/es.json'),
  fr: () => import('./catalogs/fr.json'),
  kk: () => import('./catalogs/kk.json'),
  ko: () => import('./catalogs/ko.json'),
  pt: () => import('./catalogs/pt.json'),
  ru: () => import('./catalogs/ru.json'),
  uk: () => import('./catalogs/uk.json'),
};
