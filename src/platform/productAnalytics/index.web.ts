import type { ProductAnalytics } from './types';

export const trackEvent: ProductAnalytics['trackEvent'] = () => undefined;
export const setAnalyticsUserId: ProductAnalytics['setAnalyticsUserId'] = () => undefined;
export const setAnalyticsUserEmail: ProductAnalytics['setAnalyticsUserEmail'] = () => undefined;
