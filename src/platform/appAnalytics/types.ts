/**
 * The service that counts screen views and the standard events of shops. It never fails, and does nothing unless the
 * build has its settings.
 */
export interface AppAnalytics {
  logAppEvent(name: string, parameters: Record<string, unknown>): void;
}
