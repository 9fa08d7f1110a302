import type { OtherTabs } from './types';

/** Does nothing: phones have no tabs. */
export const broadcastToOtherTabs: OtherTabs['broadcastToOtherTabs'] = () => undefined;
export const subscribeToOtherTabs: OtherTabs['subscribeToOtherTabs'] = () => () => undefined;
