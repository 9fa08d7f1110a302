import type { FocusRingInFront, RememberFocus } from './types';

/** Phones see to that by themselves. */
export const rememberFocus: RememberFocus = () => () => undefined;

/** The system draws its own. */
export const focusRingInFront: FocusRingInFront = {};
