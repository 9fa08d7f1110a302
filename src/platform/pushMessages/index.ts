import { getApps } from '@react-native-firebase/app';
import { getInitialNotification, getMessaging, onNotificationOpenedApp } from '@react-native-firebase/messaging';
import { addNotificationResponseReceivedListener, DEFAULT_ACTION_IDENTIFIER } from 'expo-notifications';
import type { NotificationResponse, PushMessages } from './types';

const hasPushService = () => getApps().length > 0;

export const getPushThatLaunched: PushMessages['getPushThatLaunched'] = async () =>
  hasPushService() ? getInitialNotification(getMessaging()) : null;

export const subscribeToPushTaps: PushMessages['subscribeToPushTaps'] = (listener) =>
  hasPushService() ? onNotificationOpenedApp(getMessaging(), listener) : () => undefined;

export const subscribeToNotificationResponses: PushMessages['subscribeToNotificationResponses'] = (listener) => {
  const subscription = addNotificationResponseReceivedListener(({ actionIdentifier, notification }) => {
    const { trigger, content } = notification.request;
    listener({
      isDefaultAction: actionIdentifier === DEFAULT_ACTION_IDENTIFIER,
      trigger: (trigger as NotificationResponse['trigger'] | null) ?? undefined,
      content,
    });
  });
  return () => subscription.remove();
};
