import { randomBytes, randomUUID, webcrypto } from 'node:crypto';
import type { PhoneApp } from '../buildPhoneApp';
import type { Device } from '../Device';
import type { Memory } from '../Memory';
import type { Insets } from '../views/ViewNode';
import type { Answers } from './answerAll';
import type { Person } from './createPerson';
import { SharedObject } from './expoClasses';

interface Phone {
  isIos: boolean;
  config: PhoneApp['config'];
  device: Device;
  memory: Memory;
  insets: Insets;
  person: Person;
}

const ignore = async () => undefined;

/** The modules of Expo's packages, as far as the app asks them. */
export function createExpoModules({ isIos, config, device, memory, insets, person }: Phone): Record<string, Answers> {
  const { locale = 'en-US' } = device;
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
        { calendar: 'gregory', timeZone: device.timeZone ?? 'Europe/Berlin', uses24hourClock: true, firstWeekday: 2 },
      ],
    },
    ExpoFontLoader: { getLoadedFonts: () => [], customNativeFonts: [], loadAsync: ignore },
    ExpoBadgeModule: { setBadgeCountAsync: async () => true },
    ExpoNotificationPermissionsModule: {
      getPermissionsAsync: async () => person.getPermission('notifications'),
      requestPermissionsAsync: () => person.askPermission('notifications'),
    },
    ExpoNotificationPresenter: { dismissAllNotificationsAsync: async () => null },
    ExpoNotificationChannelManager: { setNotificationChannelAsync: async () => null },
    ExpoCrypto: {
      randomUUID,
      getRandomBytes: (count: number) => new Uint8Array(randomBytes(count)),
      getRandomValues: (values: Uint8Array) => webcrypto.getRandomValues(values),
    },
    ExpoKeepAwake: { activate: async () => true, deactivate: async () => true },
    ExpoNavigationBar: { setHidden: ignore, setStyle: ignore },
    ExpoHaptics: { impactAsync: ignore, notificationAsync: ignore, selectionAsync: ignore },
    ExpoSecureStore: {
      getValueWithKeyAsync: async (key: string) => memory.secrets.get(key) ?? null,
      setValueWithKeyAsync: async (value: string, key: string) => void memory.secrets.set(key, value),
      deleteValueWithKeyAsync: async (key: string) => void memory.secrets.delete(key),
    },
    ExpoAsset: { downloadAsync: async (address: string) => address },
    ExpoClipboard: {
      async setStringAsync(text: string) {
        person.tell('copy', text);
        return true;
      },
    },
    ExpoCalendar: {
      createEventInCalendarAsync: async (event: object) => person.tell('calendar', JSON.stringify(event)),
    },
    ExpoLocation: {
      getForegroundPermissionsAsync: async () => person.getPermission('position'),
      requestForegroundPermissionsAsync: () => person.askPermission('position'),
      getLastKnownPositionAsync: async () => device.position ?? null,
      getCurrentPositionAsync: async () => device.position ?? new Promise(() => undefined),
      hasServicesEnabledAsync: async () => true,
    },
    ExpoVideo: { VideoPlayer },
    ExpoWebBrowser: {
      /** On Android the call ends as soon as the window is open, on iOS when it has closed. */
      openBrowserAsync(address: string) {
        const closed = new Promise((close) => person.ask('browser', address, [], () => close({ type: 'dismiss' })));
        if (isIos) return closed;
        person.leave();
        closed.then(person.comeBack);
        return Promise.resolve({ type: 'opened' });
      },
      async dismissBrowser() {
        if (person.open.at(-1)?.kind === 'browser') person.answer();
        return { type: 'dismiss' };
      },
    },
  };
}

/** Shows nothing, but takes what it is told. */
class VideoPlayer extends SharedObject {
  play() {}
  pause() {}
}
