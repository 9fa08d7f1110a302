import type { IntlPolyfill } from './types';

/** Browsers format everything themselves, but Chromium knows Kazakh only by name: it calls December "M12" there. */
export const intlPolyfill: IntlPolyfill = async (locale) => {
  const december = new Intl.DateTimeFormat(locale, { month: 'long', timeZone: 'UTC' }).format(Date.UTC(2020, 11));
  if (december === 'M12') await (await import('./formatKazakh')).formatKazakh();
};
