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
import type { NotificationResponse, NotificationTaps, PushDelivery } from './types';

/** Id of the Android notification channel, which the server puts into its pushes. */
const NOTIFICATION_CHANNEL_ID = 'fcm_default_notification_channel';
/** First Android API level with a permission for notifications. */
const ANDROID_VERSION_WITH_PERMISSION = 33;

/** Loaded synchronously, because the push that launched the app is read before the first screen. */
const pushService = buildSettings.hasFirebase ? loadPushService() : undefined;

function loadPushService() {
  const messaging: typeof import('@react-native-firebase/messaging') = require('@react-native-firebase/messaging');
  const client = messaging.getMessaging();
  return { ...messaging, client, firebaseProjectId: client.app.options.projectId ?? '' };
}

const noopUnsubscribe = () => undefined;

export const getInitialNotification: NotificationTaps['getInitialNotification'] = async () =>
  pushService ? pushService.getInitialNotification(pushService.client) : null;

export const subscribeToPushTaps: NotificationTaps['subscribeToPushTaps'] = (listener) =>
  pushService?.onNotificationOpenedApp(pushService.client, (push) => {
    // Clear the initial notification: Android would otherwise return this push as the one that launched the app when it
    // recreates the activity.
    getInitialNotification().catch(() => undefined);
    listener(push);
  }) ?? noopUnsubscribe;

export const subscribeToPushes: PushDelivery['subscribeToPushes'] = (listener) =>
  pushService?.onMessage(pushService.client, listener) ?? noopUnsubscribe;

export const subscribeToPushTokens: PushDelivery['subscribeToPushTokens'] = (listener) => {
  if (!pushService) return noopUnsubscribe;
  const { client, firebaseProjectId, onTokenRefresh } = pushService;
  return onTokenRefresh(client, (deviceToken) => listener({ deviceToken, firebaseProjectId }));
};

export const requestPushToken: PushDelivery['requestPushToken'] = async () => {
  if (!pushService) return undefined;
  const isAsked = (device.androidApiLevel ?? ANDROID_VERSION_WITH_PERMISSION) >= ANDROID_VERSION_WITH_PERMISSION;
  // Check first, because Android pauses the app for each permission request, even if it was granted before.
  const isGranted = !isAsked || (await getPermissionsAsync()).granted || (await requestPermissionsAsync()).granted;
  if (!isGranted) return undefined;
  return {
    deviceToken: await pushService.getToken(pushService.client),
    firebaseProjectId: pushService.firebaseProjectId,
  };
};

export const canReceivePushes: PushDelivery['canReceivePushes'] = async () =>
  Boolean(pushService && (await getPermissionsAsync()).granted && (await pushService.getToken(pushService.client)));

/** Returns the local notification that launched the app, which was received before any listener was added. */
export const getInitialLocalNotification: NotificationTaps['getInitialLocalNotification'] = () => {
  const response = getLastNotificationResponse();
  clearLastNotificationResponse();
  return response ? toNotificationResponse(response) : undefined;
};

export const subscribeToLocalNotificationTaps: NotificationTaps['subscribeToLocalNotificationTaps'] = (listener) => {
  const subscription = addNotificationResponseReceivedListener((response) => {
    clearLastNotificationResponse();
    listener(toNotificationResponse(response));
  });
  return () => subscription.remove();
};

function toNotificationResponse({ actionIdentifier, notification }: SystemResponse): NotificationResponse {
  const { trigger, content } = notification.request;
  return {
    isDefaultAction: actionIdentifier === DEFAULT_ACTION_IDENTIFIER,
    trigger: (trigger as NotificationResponse['trigger'] | null) ?? undefined,
    content: { data: content.data },
  };
}

export const enableForegroundNotifications: PushDelivery['enableForegroundNotifications'] = async () => {
  setNotificationHandler({
    handleNotification: async () => ({
      shouldShowBanner: true,
      shouldShowList: true,
      shouldPlaySound: true,
      shouldSetBadge: false,
    }),
  });
  await setNotificationChannelAsync(NOTIFICATION_CHANNEL_ID, {
    name: 'Default',
    importance: AndroidImportance.HIGH,
    enableVibrate: true,
    sound: 'default',
  });
};

export const hideNotifications: PushDelivery['hideNotifications'] = async () => {
  setNotificationHandler(null);
  await dismissAllNotificationsAsync();
};

export const showPushAsNotification: PushDelivery['showPushAsNotification'] = async ({
  messageId,
  data,
  notification,
}) => {
  // On iOS, the notification handler above shows the push.
  if (Platform.OS === 'ios') return;
  await scheduleNotificationAsync({
    identifier: messageId,
    content: { title: notification?.title, body: notification?.body, data },
    trigger: {
      type: SchedulableTriggerInputTypes.TIME_INTERVAL,
      channelId: NOTIFICATION_CHANNEL_ID,
      seconds: 1,
      repeats: false,
    },
  });
};
