import type { AppBadge } from './types';

export const setAppBadge: AppBadge['setAppBadge'] = () => undefined;
