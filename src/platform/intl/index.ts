import { localeData } from './localeData';
import type { IntlPolyfill } from './types';

/** In this order: later ones use the earlier. */
const facilities = {
  DisplayNames: () => import('@formatjs/intl-displaynames/polyfill-force.js'),
  ListFormat: () => import('@formatjs/intl-listformat/polyfill-force.js'),
  PluralRules: () => import('@formatjs/intl-pluralrules/polyfill-force.js'),
  NumberFormat: () => import('@formatjs/intl-numberformat/polyfill-force.js'),
  RelativeTimeFormat: () => import('@formatjs/intl-relativetimeformat/polyfill-force.js'),
};

type Facility = keyof typeof facilities;

/** The JavaScript engine of phones has only some of `Intl`; which parts depends on the system and its version. */
export const intlPolyfill: IntlPolyfill = async (locale) => {
  if (!('Locale' in Intl)) await import('@formatjs/intl-locale/polyfill-force.js');
  for (const name of Object.keys(facilities) as Facility[]) {
    if (canServe(name, locale)) continue;
    await facilities[name]();
    await localeData[name]?.[locale]?.();
  }
};

function canServe(name: Facility, locale: string): boolean {
  if (name === 'NumberFormat' && !supportsES2020Ext()) return false;
  const facility: { supportedLocalesOf?: (locale: string) => string[] } | undefined = Intl[name];
  return Boolean(facility?.supportedLocalesOf?.(locale).length);
}

/** Older systems don't shorten amounts of money. */
function supportsES2020Ext(): boolean {
  try {
    const format = { style: 'currency', currency: 'usd', notation: 'compact', compactDisplay: 'short' } as const;
    return new Intl.NumberFormat('en', format).format(10_000) === '$10K';
  } catch {
    return false;
  }
}
