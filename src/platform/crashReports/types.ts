import type { ComponentType, ReactNode } from 'react';
import type { StoreEnhancer } from 'redux';

/** Filters the store data that is sent with crash reports. */
export interface StoreTransformers<State> {
  /** Return null to omit an action: a report holds only 100. */
  actionTransformer: (action: { type: string }) => { type: string } | null;
  stateTransformer: (state: State) => object;
}

/** Reports crashes to Sentry. Never throws, and does nothing in builds without a DSN. */
export interface CrashReports {
  /** Records touches as breadcrumbs for crash reports. */
  TouchEventBoundary: ComponentType<{ children?: ReactNode }>;
  createReduxEnhancer<State>(transformers: StoreTransformers<State>): StoreEnhancer;
  sendCrashReport(error: unknown, componentStack?: string | null): void;
  setCrashReportUser(user: { id: string; email?: string } | null): void;
}
