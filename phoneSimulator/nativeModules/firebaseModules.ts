import type { NativeModuleMembers } from './createMockModule';

/** Mocks of Firebase Messaging and Analytics. `tapped` contains the mocks that return tapped notifications. */
export function createFirebaseModules(
  tapped: Record<string, NativeModuleMembers>,
): Record<string, NativeModuleMembers> {
  const ignore = () => undefined;
  return {
    NativeRNFBTurboApp: {
      getConstants: () => ({
        NATIVE_FIREBASE_APPS: [{ appConfig: { name: '[DEFAULT]' }, options: { projectId: 'workspace-demo' } }],
        FIREBASE_RAW_JSON: '{}',
      }),
      addListener: ignore,
      removeListeners: ignore,
      ...tapped.NativeRNFBTurboApp,
    },
    NativeRNFBTurboMessaging: {
      getConstants: () => ({ isAutoInitEnabled: true }),
      ...tapped.NativeRNFBTurboMessaging,
      getToken: async () => 'push-token',
      signalBackgroundMessageHandlerSet: ignore,
    },
    NativeRNFBTurboAnalytics: {
      logEvent: async () => undefined,
      setUserId: async () => undefined,
    },
  };
}
