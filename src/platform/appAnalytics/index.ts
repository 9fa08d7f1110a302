import { buildSettings } from '@/platform/buildSettings';
import { createLazyClient } from '@/platform/createLazyClient';
import type { AppAnalytics } from './types';

const callFirebase = createLazyClient(
  buildSettings.hasFirebase ? () => import('@react-native-firebase/analytics') : undefined,
);

export const logAppEvent: AppAnalytics['logAppEvent'] = (name, parameters) =>
  callFirebase(({ getAnalytics, logEvent }) => logEvent(getAnalytics(), name, parameters));
