import type { RememberFocus } from './types';

/** Phones see to that by themselves. */
export const rememberFocus: RememberFocus = () => () => undefined;
