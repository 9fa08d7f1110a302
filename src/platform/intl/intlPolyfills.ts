import { type IntlFeature, localeData, type PolyfilledLocale } from './localeData';

/** The polyfills in dependency order. */
const intlPolyfills: Record<IntlFeature, () => Promise<unknown>> = {
  DisplayNames: () => import('@formatjs/intl-displaynames/polyfill-force.js'),
  ListFormat: () => import('@formatjs/intl-listformat/polyfill-force.js'),
  PluralRules: () => import('@formatjs/intl-pluralrules/polyfill-force.js'),
  NumberFormat: () => import('@formatjs/intl-numberformat/polyfill-force.js'),
  RelativeTimeFormat: () => import('@formatjs/intl-relativetimeformat/polyfill-force.js'),
};

export const intlFeatures = Object.keys(intlPolyfills) as IntlFeature[];

/** Replaces a part of `Intl` by its polyfill with the data for a locale. */
export async function installPolyfill(name: IntlFeature, locale: PolyfilledLocale) {
  await intlPolyfills[name]();
  await localeData[locale][name]();
}
