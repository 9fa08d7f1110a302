import type { IntlPolyfill } from './types';

/** Browsers format everything themselves. */
export const intlPolyfill: IntlPolyfill = async () => {};
