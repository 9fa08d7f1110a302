import type { AppBadge } from './types';

/** Browsers support badges only for installed web apps. */
export const setAppBadge: AppBadge['setAppBadge'] = (count) => {
  navigator.setAppBadge?.(count).catch(() => undefined);
};
