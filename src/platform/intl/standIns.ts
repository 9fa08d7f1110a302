import { type Facility, type FormattedLocale, localeData } from './localeData';

/** The polyfills in dependency order. */
const standIns: Record<Facility, () => Promise<unknown>> = {
  DisplayNames: () => import('@formatjs/intl-displaynames/polyfill-force.js'),
  ListFormat: () => import('@formatjs/intl-listformat/polyfill-force.js'),
  PluralRules: () => import('@formatjs/intl-pluralrules/polyfill-force.js'),
  NumberFormat: () => import('@formatjs/intl-numberformat/polyfill-force.js'),
  RelativeTimeFormat: () => import('@formatjs/intl-relativetimeformat/polyfill-force.js'),
};

export const facilities = Object.keys(standIns) as Facility[];

/** Replaces a part of `Intl` by its polyfill with the data for a locale. */
export async function replace(name: Facility, locale: FormattedLocale) {
  await standIns[name]();
  await localeData[locale][name]();
}
