import { setBadgeCountAsync } from 'expo-notifications';
import type { AppBadge } from './types';

export const setAppBadge: AppBadge['setAppBadge'] = (count) => {
  setBadgeCountAsync(count).catch(() => undefined);
};
