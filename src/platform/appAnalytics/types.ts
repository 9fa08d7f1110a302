/** Logs screen views and e-commerce events. Never throws, and does nothing in builds without its settings. */
export interface AppAnalytics {
  logAppEvent(name: string, parameters: Record<string, unknown>): void;
}
