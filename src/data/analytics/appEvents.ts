import { logAppEvent } from '@/platform/appAnalytics';

/** Standard events of Google Analytics. Logging is asynchronous and never throws. */
export const logGALoginEvent = (parameters: { method: string }) => logAppEvent('login', parameters);

export const logGAShareEvent = (parameters: { content_type: string; item_id: string; method: string }) =>
  logAppEvent('share', parameters);

interface Price {
  currency?: string;
  value?: number;
}

export const logGABeginCheckoutEvent = (price: Price = {}) => logAppEvent('begin_checkout', { ...price, items: [] });

export const logGAPurchaseEvent = (price: Price) => logAppEvent('purchase', { ...price, items: [] });
