import type { AppBadge } from './types';

/** Browsers know it for apps that were put on the home screen or the desktop. */
export const setAppBadge: AppBadge['setAppBadge'] = (count) => {
  navigator.setAppBadge?.(count).catch(() => undefined);
};
