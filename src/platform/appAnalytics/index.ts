import { buildSettings } from '@/platform/buildSettings';
import { outsideService } from '@/platform/outsideService';
import type { AppAnalytics } from './types';

const callFirebase = outsideService(
  buildSettings.hasFirebase ? () => import('@react-native-firebase/analytics') : undefined,
);

export const logAppEvent: AppAnalytics['logAppEvent'] = (name, parameters) =>
  callFirebase(({ getAnalytics, logEvent }) => logEvent(getAnalytics(), name, parameters));
