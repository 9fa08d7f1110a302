import type { ProductAnalytics } from './types';

export const trackEvent: ProductAnalytics['trackEvent'] = () => undefined;
