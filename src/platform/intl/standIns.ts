import { type Facility, type FormattedLocale, localeData } from './localeData';

/** What can be replaced, in this order: later ones use the earlier. */
const standIns: Record<Facility, () => Promise<unknown>> = {
  DisplayNames: () => import('@formatjs/intl-displaynames/polyfill-force.js'),
  ListFormat: () => import('@formatjs/intl-listformat/polyfill-force.js'),
  PluralRules: () => import('@formatjs/intl-pluralrules/polyfill-force.js'),
  NumberFormat: () => import('@formatjs/intl-numberformat/polyfill-force.js'),
  RelativeTimeFormat: () => import('@formatjs/intl-relativetimeformat/polyfill-force.js'),
};

export const facilities = Object.keys(standIns) as Facility[];

/** Puts a part of `Intl` that knows the locale in the place of the one that is missing, or knows too little. */
export async function replace(name: Facility, locale: FormattedLocale) {
  await standIns[name]();
  await localeData[locale][name]();
}
