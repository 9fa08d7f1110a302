import { getAnalytics, logEvent } from '@react-native-firebase/analytics';
import { getApps } from '@react-native-firebase/app';
import type { AppAnalytics } from './types';

export const logAppEvent: AppAnalytics['logAppEvent'] = (name, parameters) => {
  if (getApps().length > 0) logEvent(getAnalytics(), name, parameters);
};
