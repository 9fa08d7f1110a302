import { logAppEvent } from '@/platform/appAnalytics';

/** The standard events of the app-analytics service. Calls don't wait and never fail. */
export const logGALoginEvent = (parameters: { method: string }) => logAppEvent('login', parameters);

export const logGAShareEvent = (parameters: { content_type: string; item_id: string; method: string }) =>
  logAppEvent('share', parameters);

interface Price {
  currency?: string;
  value?: number;
}

export const logGABeginCheckoutEvent = (price: Price = {}) => logAppEvent('begin_checkout', { ...price, items: [] });

export const logGAPurchaseEvent = (price: Price) => logAppEvent('purchase', { ...price, items: [] });
