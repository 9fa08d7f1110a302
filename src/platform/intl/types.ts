import type { FormattedLocale } from './localeData';

/** Makes sure that everything of `Intl` that the app formats with serves the locale. */
export type IntlPolyfill = (locale: FormattedLocale) => Promise<void>;
