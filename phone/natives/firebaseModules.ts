import type { Device } from '../Device';
import type { Answers } from './answerAll';

/** The push service, and the statistics that come along with it. */
export function createFirebaseModules(device: Device): Record<string, Answers> {
  const ignore = () => undefined;
  return {
    NativeRNFBTurboApp: {
      getConstants: () => ({
        NATIVE_FIREBASE_APPS: [{ appConfig: { name: '[DEFAULT]' }, options: { projectId: 'workspace-demo' } }],
        FIREBASE_RAW_JSON: '{}',
      }),
      addListener: ignore,
      removeListeners: ignore,
      eventsNotifyReady: ignore,
      eventsAddListener: ignore,
      eventsRemoveListener: ignore,
    },
    NativeRNFBTurboMessaging: {
      getConstants: () => ({ isAutoInitEnabled: true }),
      getInitialNotification: async () => device.push ?? null,
      getToken: async () => 'push-token',
      signalBackgroundMessageHandlerSet: ignore,
    },
    NativeRNFBTurboAnalytics: {
      logEvent: async () => undefined,
      setUserId: async () => undefined,
    },
  };
}
