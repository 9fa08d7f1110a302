import { buildSettings } from '@/platform/buildSettings';
import type { CrashReports } from './types';

const { crashReportDsn: dsn } = buildSettings;

/** Needed before the first screen, so it cannot be waited for. Builds without an address never run its code. */
const sentry: typeof import('@sentry/react-native') | undefined = dsn && require('@sentry/react-native');

sentry?.init({
  dsn,
  enabled: true,
  environment: 'production',
  normalizeDepth: 10,
  enableAppHangTracking: false,
  beforeSend: (report, { originalException }) => {
    // The server's code says more of a refusal than its text.
    const errorType = (originalException as { type?: string } | null | undefined)?.type;
    return errorType ? { ...report, extra: { ...report.extra, errorType } } : report;
  },
});

export const TouchBoundary: CrashReports['TouchBoundary'] = sentry?.TouchEventBoundary ?? (({ children }) => children);

export const createReduxEnhancer: CrashReports['createReduxEnhancer'] = (transformers) =>
  sentry?.createReduxEnhancer(transformers) ?? ((createStore: unknown) => createStore);

export const reportError: CrashReports['reportError'] = (error, componentStack) => {
  sentry?.captureException(error, { contexts: { react: { componentStack } } });
};

export const setReportUser: CrashReports['setReportUser'] = (user) => sentry?.setUser(user);
