/** Parts of `Intl` that are missing or incomplete on some phones. */
export type IntlFeature = 'DisplayNames' | 'ListFormat' | 'PluralRules' | 'NumberFormat' | 'RelativeTimeFormat';

/** Locale data for the polyfills. Plural rules depend on the language only. */
export const localeData = {
  de: {
    DisplayNames: () => import('@formatjs/intl-displaynames/locale-data/de.js'),
    ListFormat: () => import('@formatjs/intl-listformat/locale-data/de.js'),
    PluralRules: () => import('@formatjs/intl-pluralrules/locale-data/de.js'),
    NumberFormat: () => import('@formatjs/intl-numberformat/locale-data/de.js'),
    RelativeTimeFormat: () => import('@formatjs/intl-relativetimeformat/locale-data/de.js'),
  },
  en: {
    DisplayNames: () => import('@formatjs/intl-displaynames/locale-data/en.js'),
    ListFormat: () => import('@formatjs/intl-listformat/locale-data/en.js'),
    PluralRules: () => import('@formatjs/intl-pluralrules/locale-data/en.js'),
    NumberFormat: () => import('@formatjs/intl-numberformat/locale-data/en.js'),
    RelativeTimeFormat: () => import('@formatjs/intl-relativetimeformat/locale-data/en.js'),
  },
  'en-GB': {
    DisplayNames: () => import('@formatjs/intl-displaynames/locale-data/en-GB.js'),
    ListFormat: () => import('@formatjs/intl-listformat/locale-data/en-GB.js'),
    PluralRules: () => import('@formatjs/intl-pluralrules/locale-data/en.js'),
    NumberFormat: () => import('@formatjs/intl-numberformat/locale-data/en-GB.js'),
    RelativeTimeFormat: () => import('@formatjs/intl-relativetimeformat/locale-data/en-GB.js'),
  },
  es: {
    DisplayNames: () => import('@formatjs/intl-displaynames/locale-data/es.js'),
    ListFormat: () => import('@formatjs/intl-listformat/locale-data/es.js'),
    PluralRules: () => import('@formatjs/intl-pluralrules/locale-data/es.js'),
    NumberFormat: () => import('@formatjs/intl-numberformat/locale-data/es.js'),
    RelativeTimeFormat: () => import('@formatjs/intl-relativetimeformat/locale-data/es.js'),
  },
  fr: {
    DisplayNames: () => import('@formatjs/intl-displaynames/locale-data/fr.js'),
    ListFormat: () => import('@formatjs/intl-listformat/locale-data/fr.js'),
    PluralRules: () => import('@formatjs/intl-pluralrules/locale-data/fr.js'),
    NumberFormat: () => import('@formatjs/intl-numberformat/locale-data/fr.js'),
    RelativeTimeFormat: () => import('@formatjs/intl-relativetimeformat/locale-data/fr.js'),
  },
  kk: {
    DisplayNames: () => import('@formatjs/intl-displaynames/locale-data/kk.js'),
    ListFormat: () => import('@formatjs/intl-listformat/locale-data/kk.js'),
    PluralRules: () => import('@formatjs/intl-pluralrules/locale-data/kk.js'),
    NumberFormat: () => import('@formatjs/intl-numberformat/locale-data/kk.js'),
    RelativeTimeFormat: () => import('@formatjs/intl-relativetimeformat/locale-data/kk.js'),
  },
  ko: {
    DisplayNames: () => import('@formatjs/intl-displaynames/locale-data/ko.js'),
    ListFormat: () => import('@formatjs/intl-listformat/locale-data/ko.js'),
    PluralRules: () => import('@formatjs/intl-pluralrules/locale-data/ko.js'),
    NumberFormat: () => import('@formatjs/intl-numberformat/locale-data/ko.js'),
    RelativeTimeFormat: () => import('@formatjs/intl-relativetimeformat/locale-data/ko.js'),
  },
  pt: {
    DisplayNames: () => import('@formatjs/intl-displaynames/locale-data/pt.js'),
    ListFormat: () => import('@formatjs/intl-listformat/locale-data/pt.js'),
    PluralRules: () => import('@formatjs/intl-pluralrules/locale-data/pt.js'),
    NumberFormat: () => import('@formatjs/intl-numberformat/locale-data/pt.js'),
    RelativeTimeFormat: () => import('@formatjs/intl-relativetimeformat/locale-data/pt.js'),
  },
  ru: {
    DisplayNames: () => import('@formatjs/intl-displaynames/locale-data/ru.js'),
    ListFormat: () => import('@formatjs/intl-listformat/locale-data/ru.js'),
    PluralRules: () => import('@formatjs/intl-pluralrules/locale-data/ru.js'),
    NumberFormat: () => import('@formatjs/intl-numberformat/locale-data/ru.js'),
    RelativeTimeFormat: () => import('@formatjs/intl-relativetimeformat/locale-data/ru.js'),
  },
  uk: {
    DisplayNames: () => import('@formatjs/intl-displaynames/locale-data/uk.js'),
    ListFormat: () => import('@formatjs/intl-listformat/locale-data/uk.js'),
    PluralRules: () => import('@formatjs/intl-pluralrules/locale-data/uk.js'),
    NumberFormat: () => import('@formatjs/intl-numberformat/locale-data/uk.js'),
    RelativeTimeFormat: () => import('@formatjs/intl-relativetimeformat/locale-data/uk.js'),
  },
} satisfies Record<string, Record<IntlFeature, () => Promise<unknown>>>;

export type PolyfilledLocale = keyof typeof localeData;
