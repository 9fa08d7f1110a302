import type { HoldBackKey } from './types';

/** Nothing can take a browser's own button away. */
export const holdBackKey: HoldBackKey = () => () => undefined;
