import { buildSettings } from '@/platform/buildSettings';
import type { CrashReports } from './types';

const { crashReportDsn: dsn } = buildSettings;

/** Loaded synchronously, because errors can occur before the first screen; builds without a DSN never run its code. */
const sentry: typeof import('@sentry/react-native') | undefined = dsn && require('@sentry/react-native');

sentry?.init({
  dsn,
  enabled: true,
  environment: 'production',
  normalizeDepth: 10,
  enableAppHangTracking: false,
  beforeSend: (report, { originalException }) => {
    // Add the error code of the server, which says more than the message.
    const errorType = (originalException as { type?: string } | null | undefined)?.type;
    return errorType ? { ...report, extra: { ...report.extra, errorType } } : report;
  },
});

export const TouchEventBoundary: CrashReports['TouchEventBoundary'] =
  sentry?.TouchEventBoundary ?? (({ children }) => children);

export const createReduxEnhancer: CrashReports['createReduxEnhancer'] = (transformers) =>
  sentry?.createReduxEnhancer(transformers) ?? ((createStore: unknown) => createStore);

export const sendCrashReport: CrashReports['sendCrashReport'] = (error, componentStack) => {
  sentry?.captureException(error, { contexts: { react: { componentStack } } });
};

export const setCrashReportUser: CrashReports['setCrashReportUser'] = (user) => sentry?.setUser(user);
