import type { AppAnalytics } from './types';

export const logAppEvent: AppAnalytics['logAppEvent'] = () => undefined;
