import type { Locale } from './locales';

/** Texts by message id, with their {arguments}. */
export type Catalog = Record<string, string>;

/**
 * The translations, each read only when its locale is shown: `de: () => import('./catalogs/de.json')`.
 * A locale without one shows the English texts of the code with its own dates and numbers.
 */
export const catalogs: { [Tag in Locale]?: () => Promise<{ default: Catalog }> } = {};
