import {
  AndroidImportance,
  addNotificationResponseReceivedListener,
  clearLastNotificationResponse,
  DEFAULT_ACTION_IDENTIFIER,
  dismissAllNotificationsAsync,
  getLastNotificationResponse,
  getPermissionsAsync,
  requestPermissionsAsync,
  SchedulableTriggerInputTypes,
  type NotificationResponse as SystemResponse,
  scheduleNotificationAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
} from 'expo-notifications';
import { Platform } from 'react-native';
import { buildSettings } from '@/platform/buildSettings';
import { device } from '@/platform/device';
import type { NotificationResponse, PushDelivery, PushMessages } from './types';

/** Id of the Android notification channel, which the server puts into its pushes. */
const CHANNEL = 'fcm_default_notification_channel';
/** First Android API level with a permission for notifications. */
const ANDROID_ASKS_SINCE = 33;

/** Loaded synchronously, because the push that launched the app is read before the first screen. */
const service = buildSettings.hasFirebase ? loadService() : undefined;

function loadService() {
  const messaging: typeof import('@react-native-firebase/messaging') = require('@react-native-firebase/messaging');
  const client = messaging.getMessaging();
  return { ...messaging, client, firebaseProjectId: client.app.options.projectId ?? '' };
}

const nothingToEnd = () => undefined;

export const getPushThatLaunched: PushMessages['getPushThatLaunched'] = async () =>
  service ? service.getInitialNotification(service.client) : null;

export const subscribeToPushTaps: PushMessages['subscribeToPushTaps'] = (listener) =>
  service?.onNotificationOpenedApp(service.client, (push) => {
    // Clear the initial notification: Android would otherwise return this push as the one that launched the app when it
    // recreates the activity.
    getPushThatLaunched().catch(() => undefined);
    listener(push);
  }) ?? nothingToEnd;

export const subscribeToPushes: PushDelivery['subscribeToPushes'] = (listener) =>
  service?.onMessage(service.client, listener) ?? nothingToEnd;

export const subscribeToPushTokens: PushDelivery['subscribeToPushTokens'] = (listener) => {
  if (!service) return nothingToEnd;
  const { client, firebaseProjectId, onTokenRefresh } = service;
  return onTokenRefresh(client, (deviceToken) => listener({ deviceToken, firebaseProjectId }));
};

export const readPushToken: PushDelivery['readPushToken'] = async () => {
  if (!service) return undefined;
  const isAsked = (device.androidApiLevel ?? ANDROID_ASKS_SINCE) >= ANDROID_ASKS_SINCE;
  // Check first, because Android pauses the app for each permission request, even if it was granted before.
  const isGranted = !isAsked || (await getPermissionsAsync()).granted || (await requestPermissionsAsync()).granted;
  if (!isGranted) return undefined;
  return { deviceToken: await service.getToken(service.client), firebaseProjectId: service.firebaseProjectId };
};

export const isReachedByPushes: PushDelivery['isReachedByPushes'] = async () =>
  Boolean(service && (await getPermissionsAsync()).granted && (await service.getToken(service.client)));

/** Returns the local notification that launched the app, which was received before any listener was added. */
export const getResponseThatLaunched: PushMessages['getResponseThatLaunched'] = () => {
  const response = getLastNotificationResponse();
  clearLastNotificationResponse();
  return response ? readResponse(response) : undefined;
};

export const subscribeToNotificationResponses: PushMessages['subscribeToNotificationResponses'] = (listener) => {
  const subscription = addNotificationResponseReceivedListener((response) => {
    clearLastNotificationResponse();
    listener(readResponse(response));
  });
  return () => subscription.remove();
};

function readResponse({ actionIdentifier, notification }: SystemResponse): NotificationResponse {
  const { trigger, content } = notification.request;
  return {
    isDefaultAction: actionIdentifier === DEFAULT_ACTION_IDENTIFIER,
    trigger: (trigger as NotificationResponse['trigger'] | null) ?? undefined,
    content: { data: content.data },
  };
}

export const prepareNotifications: PushDelivery['prepareNotifications'] = async () => {
  setNotificationHandler({
    handleNotification: async () => ({
      shouldShowBanner: true,
      shouldShowList: true,
      shouldPlaySound: true,
      shouldSetBadge: false,
    }),
  });
  await setNotificationChannelAsync(CHANNEL, {
    name: 'Default',
    importance: AndroidImportance.HIGH,
    enableVibrate: true,
    sound: 'default',
  });
};

export const holdBackNotifications: PushDelivery['holdBackNotifications'] = async () => {
  setNotificationHandler(null);
  await dismissAllNotificationsAsync();
};

export const repeatPush: PushDelivery['repeatPush'] = async ({ messageId, data, notification }) => {
  // On iOS, the notification handler above shows the push.
  if (Platform.OS === 'ios') return;
  await scheduleNotificationAsync({
    identifier: messageId,
    content: { title: notification?.title, body: notification?.body, data },
    trigger: { type: SchedulableTriggerInputTypes.TIME_INTERVAL, channelId: CHANNEL, seconds: 1, repeats: false },
  });
};
