/** The service that counts what people do in the app. It never fails, and does nothing unless the build has its key. */
export interface ProductAnalytics {
  trackEvent(name: string, properties: Record<string, string | number>): void;
  /** Whose events follow; nobody's after a sign-out. */
  setUserId(userId: string | undefined): void;
  setUserEmail(email: string): void;
}
