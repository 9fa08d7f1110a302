/** The service that counts what people do in the app. It never fails, and does nothing unless the build has its key. */
export interface ProductAnalytics {
  trackEvent(name: string, properties: Record<string, string | number>): void;
}
