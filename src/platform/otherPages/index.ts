import type { OtherPages } from './types';

/** Does nothing: phones have no tabs. */
export const tellOtherPages: OtherPages['tellOtherPages'] = () => undefined;
export const subscribeToOtherPages: OtherPages['subscribeToOtherPages'] = () => () => undefined;
