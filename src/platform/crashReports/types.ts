import type { ComponentType, ReactNode } from 'react';
import type { StoreEnhancer } from 'redux';

/** What reports may tell of the store. */
export interface StoreTransformers<State> {
  /** Null for an action that they leave out: they have room for a hundred. */
  actionTransformer: (action: { type: string }) => { type: string } | null;
  stateTransformer: (state: State) => object;
}

/** The service that crashes are reported to. It never fails, and does nothing unless the build has its address. */
export interface CrashReports {
  /** Notes what was touched, so that a report tells how it came to the crash. */
  TouchBoundary: ComponentType<{ children?: ReactNode }>;
  createReduxEnhancer<State>(transformers: StoreTransformers<State>): StoreEnhancer;
  reportError(error: unknown, componentStack?: string | null): void;
  setReportUser(user: { id: string; email?: string } | null): void;
}
