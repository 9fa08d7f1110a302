import type { AppRuntime } from '../AppRuntime';
import type { Device, Notification, Push } from '../Device';
import type { PersistentState } from '../PersistentState';
import type { NativeModuleMembers } from './createMockModule';

const NOTIFICATION_TAP_EVENT = 'messaging_notification_opened';

/**
 * Mocks the taps on notifications. Both Firebase and Expo report each tapped push, and keep the last one until the app
 * reads it. Only Expo reports local notifications.
 */
export function createNotifications(isIos: boolean, device: Device, memory: PersistentState, { emit }: AppRuntime) {
  let keptPush: Push | undefined;
  let keptResponse: object | undefined;
  let listenerCount = 0;
  /** Firebase queues its events until there is a listener. */
  const waiting: Push[] = [];
  const emitTap = (push: Push) =>
    listenerCount > 0 ? emit(`rnfb_${NOTIFICATION_TAP_EVENT}`, push) : waiting.push(push);

  const tapNotification = (request: Notification) => {
    keptResponse = { actionIdentifier: 'expo.modules.notifications.actions.DEFAULT', notification: { request } };
    emit('onDidReceiveNotificationResponse', keptResponse);
  };
  const tapPush = (push: Push, isRunning = true) => {
    keptPush = push;
    tapNotification({ content: { data: push.data }, trigger: { type: 'push' } });
    // Android doesn't emit an event for the push that launches the app; `getInitialNotification` returns it.
    if (isIos || isRunning) emitTap(push);
  };
  if (device.push) tapPush(device.push, false);
  if (device.notification) tapNotification(device.notification);

  const coreModules: Record<string, NativeModuleMembers> = {
    NativeRNFBTurboApp: {
      eventsNotifyReady: () => undefined,
      eventsAddListener(name: string) {
        if (name !== NOTIFICATION_TAP_EVENT) return;
        listenerCount += 1;
        for (const push of waiting.splice(0)) setTimeout(() => emitTap(push));
      },
      eventsRemoveListener(name: string) {
        if (name === NOTIFICATION_TAP_EVENT) listenerCount -= 1;
      },
    },
    NativeRNFBTurboMessaging: {
      async getInitialNotification() {
        const push = keptPush;
        keptPush = undefined;
        return push ?? null;
      },
    },
  };

  const expoModules: Record<string, NativeModuleMembers> = {
    ExpoNotificationsEmitter: {
      getLastNotificationResponse: () => keptResponse ?? null,
      clearLastNotificationResponse() {
        keptResponse = undefined;
      },
    },
    ExpoNotificationScheduler: {
      async scheduleNotificationAsync(identifier: string, { data }: { data?: object }, trigger: object) {
        memory.notifications.push({ content: { dataString: JSON.stringify(data) }, trigger });
        return identifier;
      },
    },
  };

  return { tapPush, tapNotification, coreModules, expoModules };
}
