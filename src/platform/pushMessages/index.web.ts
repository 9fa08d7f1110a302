import type { NotificationTaps, PushDelivery } from './types';

const unsubscribeFromNothing = () => undefined;

export const getInitialNotification: NotificationTaps['getInitialNotification'] = async () => null;
export const getInitialNotificationResponse: NotificationTaps['getInitialNotificationResponse'] = () => undefined;
export const subscribeToPushTaps: NotificationTaps['subscribeToPushTaps'] = () => unsubscribeFromNothing;
export const subscribeToNotificationResponses: NotificationTaps['subscribeToNotificationResponses'] = () =>
  unsubscribeFromNothing;
export const subscribeToPushes: PushDelivery['subscribeToPushes'] = () => unsubscribeFromNothing;
export const subscribeToPushTokens: PushDelivery['subscribeToPushTokens'] = () => unsubscribeFromNothing;
export const requestPushToken: PushDelivery['requestPushToken'] = async () => undefined;
export const canReceivePushes: PushDelivery['canReceivePushes'] = async () => false;
export const prepareNotifications: PushDelivery['prepareNotifications'] = async () => undefined;
export const hideNotifications: PushDelivery['hideNotifications'] = async () => undefined;
export const showPushAsNotification: PushDelivery['showPushAsNotification'] = async () => undefined;
