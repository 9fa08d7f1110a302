import { randomBytes, randomUUID, webcrypto } from 'node:crypto';
import type { PhoneApp } from '../buildPhoneApp';
import type { Device } from '../Device';
import type { PersistentState } from '../PersistentState';
import type { Insets } from '../views/ViewNode';
import type { NativeModuleMembers } from './createMockModule';
import type { SystemDialogs } from './createSystemDialogs';
import { SharedObject } from './expoClasses';

interface ExpoModulesOptions {
  isIos: boolean;
  config: PhoneApp['config'];
  device: Device;
  memory: PersistentState;
  insets: Insets;
  dialogs: SystemDialogs;
  window: SystemWindow;
}

/** State of the system window that displays the app. */
export interface SystemWindow {
  isThere: boolean;
  isKeptAwake: boolean;
}

const noop = async () => undefined;

/** Mocks of Expo's modules, with the members that the app uses. */
export function createExpoModules({
  isIos,
  config,
  device,
  memory,
  insets,
  dialogs,
  window,
}: ExpoModulesOptions): Record<string, NativeModuleMembers> {
  const { locale = 'en-US' } = device;
  const uses24hourClock = !new Intl.DateTimeFormat(locale, { hour: 'numeric' }).resolvedOptions().hour12;
  return {
    ExponentConstants: {
      manifest: JSON.stringify(config),
      executionEnvironment: 'bare',
      statusBarHeight: insets.top,
      systemFonts: [],
    },
    ExpoApplication: {
      nativeApplicationVersion: '1.0.0',
      nativeBuildVersion: '1',
      applicationId: 'app.workspace.demo',
    },
    ExpoLocalization: {
      getLocales: () => [
        {
          languageTag: locale,
          languageCode: locale.slice(0, 2),
          regionCode: locale.slice(3, 5) || null,
          textDirection: 'ltr',
          decimalSeparator: '.',
          digitGroupingSeparator: ',',
        },
      ],
      getCalendars: () => [
        {
          calendar: 'gregory',
          timeZone: device.timeZone ?? 'Europe/Berlin',
          uses24hourClock,
          firstWeekday: 2,
        },
      ],
    },
    ExpoFontLoader: { getLoadedFonts: () => [], customNativeFonts: [], loadAsync: noop },
    ExpoBadgeModule: { setBadgeCountAsync: async () => true },
    ExpoNotificationPermissionsModule: {
      getPermissionsAsync: async () => dialogs.getPermission('notifications'),
      requestPermissionsAsync: () => dialogs.requestPermission('notifications'),
    },
    ExpoNotificationPresenter: { dismissAllNotificationsAsync: async () => null },
    ExpoNotificationChannelManager: { setNotificationChannelAsync: async () => null },
    ExpoCrypto: {
      randomUUID,
      getRandomBytes: (count: number) => new Uint8Array(randomBytes(count)),
      getRandomValues: (values: Uint8Array) => webcrypto.getRandomValues(values),
    },
    ExpoKeepAwake: createKeepAwakeModule(window),
    ExpoNavigationBar: { setHidden: noop, setStyle: noop },
    ExpoHaptics: { impactAsync: noop, notificationAsync: noop, selectionAsync: noop },
    ExpoSecureStore: {
      getValueWithKeyAsync: async (key: string) => memory.secrets.get(key) ?? null,
      setValueWithKeyAsync: async (value: string, key: string) => void memory.secrets.set(key, value),
      deleteValueWithKeyAsync: async (key: string) => void memory.secrets.delete(key),
    },
    ExpoAsset: { downloadAsync: async (address: string) => address },
    ExpoClipboard: {
      async setStringAsync(text: string) {
        dialogs.tell('copy', text);
        return true;
      },
    },
    ExpoCalendar: {
      createEventInCalendarAsync: async (event: object) => dialogs.tell('calendar', JSON.stringify(event)),
    },
    ExpoLocation: {
      getForegroundPermissionsAsync: async () => dialogs.getPermission('position'),
      requestForegroundPermissionsAsync: () => dialogs.requestPermission('position'),
      getLastKnownPositionAsync: async () => device.position ?? null,
      getCurrentPositionAsync: async () => device.position ?? new Promise(() => undefined),
      hasServicesEnabledAsync: async () => true,
    },
    ExpoVideo: { VideoPlayer },
    ExpoWebBrowser: createWebBrowserModule(isIos, dialogs),
    ExpoIntentLauncher: createIntentLauncherModule(device, dialogs),
    ExpoSharing: {
      shareAsync: (file: string) =>
        new Promise<void>((resolve) => dialogs.showDialog('share', file, [], () => resolve())),
    },
    FileSystem: {
      cacheDirectory: 'file:///cache/',
      FileSystemDirectory: FileSystemPath,
      FileSystemFile: FileSystemPath,
    },
  };
}

/** Like `expo-keep-awake`, changes the window only for the first and the last tag. */
function createKeepAwakeModule(window: SystemWindow): NativeModuleMembers {
  const tags = new Set<string>();
  const checkWindow = () => {
    if (!window.isThere) throw new Error('The current activity is no longer available');
  };
  return {
    async activate(tag: string) {
      checkWindow();
      if (tags.size === 0) window.isKeptAwake = true;
      tags.add(tag);
    },
    async deactivate(tag: string) {
      checkWindow();
      if (tags.size === 1 && tags.has(tag)) window.isKeptAwake = false;
      tags.delete(tag);
    },
  };
}

/** Mocks the in-app browser. On Android, the promise resolves when the browser opens, on iOS when it closes. */
function createWebBrowserModule(isIos: boolean, dialogs: SystemDialogs): NativeModuleMembers {
  if (!isIos)
    return {
      async openBrowserAsync(address: string) {
        dialogs.showDialog('browser', address, [], dialogs.resume);
        dialogs.leave();
        return { type: 'opened' };
      },
    };
  let isOpen = false;
  /**
   * Simulates that an earlier page couldn't be presented: the library opens no other page until that one is dismissed.
   */
  let isLocked = true;
  return {
    openBrowserAsync: (address: string) =>
      new Promise((resolve) => {
        if (isLocked) return resolve({ type: 'locked' });
        isOpen = true;
        dialogs.showDialog('browser', address, [], () => {
          isOpen = false;
          resolve({ type: 'dismiss' });
        });
      }),
    async dismissBrowser() {
      if (isLocked) {
        isLocked = false;
        return { type: 'dismiss' };
      }
      if (!isOpen) throw new Error('There is no web browser to dismiss');
      const pages = dialogs.removeDialogs((kind) => kind === 'browser');
      // Like iOS, never resolves if the system has closed the browser itself.
      if (pages.length === 0) return new Promise(() => undefined);
      for (const page of pages) page.answer();
      return { type: 'dismiss' };
    },
  };
}

const NEW_TASK_FLAG = 0x10000000;

/** Mocks the launcher for other apps. The promise resolves when the other app closes. */
function createIntentLauncherModule(device: Device, dialogs: SystemDialogs): NativeModuleMembers {
  let isWaiting = false;
  return {
    startActivity(_action: string, { data, flags = 0 }: { data: string; flags?: number }) {
      if (isWaiting) throw Object.assign(new Error('It is waiting.'), { code: 'E_ACTIVITY_ALREADY_STARTED' });
      isWaiting = true;
      dialogs.leave();
      return new Promise((resolve) =>
        dialogs.showDialog('open', data, [], () => {
          dialogs.resume();
          // If the other app runs in its own task, its result arrives before the module listens.
          if (flags & NEW_TASK_FLAG || device.isViewerApart) return;
          isWaiting = false;
          resolve({ resultCode: 0 });
        }),
      );
    },
  };
}

/** File or folder without content. */
class FileSystemPath extends SharedObject {
  type = 'application/pdf';
  constructor(readonly uri: string) {
    super();
  }
  get contentUri() {
    return this.uri.replace('file:///', 'content://');
  }
  validatePath() {}
  create() {}
  write() {}
}

/** Video player that displays nothing. */
class VideoPlayer extends SharedObject {
  play() {}
  pause() {}
}
