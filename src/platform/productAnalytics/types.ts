/** Product analytics. Never throws, and does nothing in builds without an API key. */
export interface ProductAnalytics {
  trackEvent(name: string, properties: Record<string, string | number>): void;
  /** Sets the user of subsequent events; undefined after signing out. */
  setAnalyticsUserId(userId: string | undefined): void;
  setAnalyticsUserEmail(email: string): void;
}
