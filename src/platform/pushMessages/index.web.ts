import type { PushDelivery, PushMessages } from './types';

const nothingToEnd = () => undefined;

export const getPushThatLaunched: PushMessages['getPushThatLaunched'] = async () => null;
export const getResponseThatLaunched: PushMessages['getResponseThatLaunched'] = () => undefined;
export const subscribeToPushTaps: PushMessages['subscribeToPushTaps'] = () => nothingToEnd;
export const subscribeToNotificationResponses: PushMessages['subscribeToNotificationResponses'] = () => nothingToEnd;
export const subscribeToPushes: PushDelivery['subscribeToPushes'] = () => nothingToEnd;
export const subscribeToPushTokens: PushDelivery['subscribeToPushTokens'] = () => nothingToEnd;
export const readPushToken: PushDelivery['readPushToken'] = async () => undefined;
export const isReachedByPushes: PushDelivery['isReachedByPushes'] = async () => false;
export const prepareNotifications: PushDelivery['prepareNotifications'] = async () => undefined;
export const holdBackNotifications: PushDelivery['holdBackNotifications'] = async () => undefined;
export const repeatPush: PushDelivery['repeatPush'] = async () => undefined;
