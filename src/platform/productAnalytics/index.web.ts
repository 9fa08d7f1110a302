import type { ProductAnalytics } from './types';

export const trackEvent: ProductAnalytics['trackEvent'] = () => undefined;
export const setUserId: ProductAnalytics['setUserId'] = () => undefined;
export const setUserEmail: ProductAnalytics['setUserEmail'] = () => undefined;
