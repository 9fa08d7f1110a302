import type { IntlPolyfill } from './types';

/** Chromium claims to support Kazakh, but has no month names: December is "M12". */
export const intlPolyfill: IntlPolyfill = async (locale) => {
  const december = new Intl.DateTimeFormat(locale, { month: 'long', timeZone: 'UTC' }).format(Date.UTC(2020, 11));
  if (december === 'M12') await (await import('./installKazakhDateFormat')).installKazakhDateFormat();
};
