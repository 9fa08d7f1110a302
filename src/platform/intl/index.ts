import { installPolyfill, intlFeatures } from './intlPolyfills';
import type { IntlFeature } from './localeData';
import type { IntlPolyfill } from './types';

/** Hermes lacks parts of `Intl`, depending on the system and its version. */
export const intlPolyfill: IntlPolyfill = async (locale) => {
  if (!('Locale' in Intl)) await import('@formatjs/intl-locale/polyfill-force.js');
  for (const name of intlFeatures) if (!supportsLocale(name, locale)) await installPolyfill(name, locale);
};

function supportsLocale(name: IntlFeature, locale: string): boolean {
  if (name === 'NumberFormat' && !supportsES2020Ext()) return false;
  const facility: { supportedLocalesOf?: (locale: string) => string[] } | undefined = Intl[name];
  return Boolean(facility?.supportedLocalesOf?.(locale).length);
}

/** Whether `Intl` can format amounts in compact notation, such as "$10K". Older systems can't. */
function supportsES2020Ext(): boolean {
  try {
    const format = { style: 'currency', currency: 'usd', notation: 'compact', compactDisplay: 'short' } as const;
    return new Intl.NumberFormat('en', format).format(10_000) === '$10K';
  } catch {
    return false;
  }
}
