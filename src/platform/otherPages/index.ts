import type { OtherPages } from './types';

/** A phone has the app open once. */
export const tellOtherPages: OtherPages['tellOtherPages'] = () => undefined;
export const subscribeToOtherPages: OtherPages['subscribeToOtherPages'] = () => () => undefined;
