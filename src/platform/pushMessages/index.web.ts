import type { NotificationTaps, PushDelivery } from './types';

const noopUnsubscribe = () => undefined;

export const getInitialNotification: NotificationTaps['getInitialNotification'] = async () => null;
export const getInitialLocalNotification: NotificationTaps['getInitialLocalNotification'] = () => undefined;
export const subscribeToPushTaps: NotificationTaps['subscribeToPushTaps'] = () => noopUnsubscribe;
export const subscribeToLocalNotificationTaps: NotificationTaps['subscribeToLocalNotificationTaps'] = () =>
  noopUnsubscribe;
export const subscribeToPushes: PushDelivery['subscribeToPushes'] = () => noopUnsubscribe;
export const subscribeToPushTokens: PushDelivery['subscribeToPushTokens'] = () => noopUnsubscribe;
export const requestPushToken: PushDelivery['requestPushToken'] = async () => undefined;
export const canReceivePushes: PushDelivery['canReceivePushes'] = async () => false;
export const enableForegroundNotifications: PushDelivery['enableForegroundNotifications'] = async () => undefined;
export const hideNotifications: PushDelivery['hideNotifications'] = async () => undefined;
export const showPushAsNotification: PushDelivery['showPushAsNotification'] = async () => undefined;
