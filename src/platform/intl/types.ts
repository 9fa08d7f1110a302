import type { PolyfilledLocale } from './localeData';

/** Loads the polyfills that the app needs to format in a locale. */
export type IntlPolyfill = (locale: PolyfilledLocale) => Promise<void>;
