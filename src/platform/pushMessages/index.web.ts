import type { PushMessages } from './types';

export const getPushThatLaunched: PushMessages['getPushThatLaunched'] = async () => null;
export const subscribeToPushTaps: PushMessages['subscribeToPushTaps'] = () => () => undefined;
export const subscribeToNotificationResponses: PushMessages['subscribeToNotificationResponses'] = () => () => undefined;
