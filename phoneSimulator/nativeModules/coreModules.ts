import type { Realm } from '../AppRuntime';
import type { Device } from '../Device';
import type { Screen } from '../views/yogaLayout';
import type { NativeModuleMembers } from './createMockModule';
import type { SystemDialogs } from './createSystemDialogs';

interface CoreModulesOptions {
  isIos: boolean;
  device: Device;
  realm: Realm;
  screen: Screen;
  dialogs: SystemDialogs;
}

type ModuleCallback = (...values: unknown[]) => void;

const noop = () => undefined;
const REACT_NATIVE = { major: 0, minor: 86, patch: 3 };

/** Mocks of React Native's own modules, with the members that the app uses. */
export function createCoreModules({
  isIos,
  device,
  realm,
  screen,
  dialogs,
}: CoreModulesOptions): Record<string, NativeModuleMembers> {
  const { width, height } = screen.size;
  const { scale, fontScale } = screen;
  const points = { width, height, scale, fontScale };
  const pixels = { ...points, width: width * scale, height: height * scale, densityDpi: 160 * scale };
  const linking = {
    getInitialURL: async () => device.link ?? null,
    canOpenURL: async () => true,
    openURL: async (address: string) => dialogs.tell('open', address),
  };

  const announce = (text: string) => dialogs.tell('speech', text);

  return {
    PlatformConstants: {
      getConstants: () => ({
        reactNativeVersion: REACT_NATIVE,
        isTesting: false,
        ...(isIos
          ? { osVersion: '18.5', systemName: 'iOS', interfaceIdiom: 'phone', forceTouchAvailable: false }
          : { Version: 35, Release: '15', Brand: 'google', Model: 'Pixel', Manufacturer: 'Google', uiMode: 'normal' }),
      }),
    },
    DeviceInfo: {
      getConstants: () => ({
        Dimensions: { window: points, screen: points, windowPhysicalPixels: pixels, screenPhysicalPixels: pixels },
        isEdgeToEdge: true,
      }),
    },
    SourceCode: { getConstants: () => ({ scriptURL: 'file:///app.js' }) },
    Appearance: { getColorScheme: () => device.colorScheme ?? 'light' },
    AppState: {
      getConstants: () => ({ initialAppState: 'active' }),
      getCurrentAppState: (tell: ModuleCallback) => tell({ app_state: 'active' }),
    },
    I18nManager: {
      getConstants: () => ({ isRTL: false, doLeftAndRightSwapInRTL: true, localeIdentifier: 'en_US' }),
    },
    StatusBarManager: {
      getConstants: () => ({ HEIGHT: screen.insets.top }),
      getHeight: (tell: ModuleCallback) => tell({ height: screen.insets.top }),
      setColor: noop,
      setHidden: noop,
      setNetworkActivityIndicatorVisible: noop,
      setStyle: noop,
      setTranslucent: noop,
    },
    RNCSafeAreaContext: {
      getConstants: () => ({ initialWindowMetrics: { insets: screen.insets, frame: { x: 0, y: 0, width, height } } }),
    },
    AccessibilityInfo: {
      announceForAccessibility: announce,
      isReduceMotionEnabled: (tell: ModuleCallback) => tell(false),
    },
    AccessibilityManager: {
      announceForAccessibilityWithOptions: announce,
      getCurrentReduceMotionState: (tell: ModuleCallback) => tell(false),
    },
    SoundManager: { playTouchSound: noop },
    BlobModule: {
      getConstants: () => ({ BLOB_URI_SCHEME: isIos ? 'blob' : 'content', BLOB_URI_HOST: null }),
      addNetworkingHandler: noop,
      createFromParts: noop,
    },
    IntentAndroid: linking,
    LinkingManager: linking,
    NativePerformanceCxx: { now: () => performance.now() },
    NativeMicrotasksCxx: { queueMicrotask: realm.queueMicrotask },
    NativeReactNativeFeatureFlagsCxx: new Proxy({}, { get: () => () => false }),
    ...createDialogModules(dialogs),
  };
}

interface AndroidAlert {
  title?: string;
  message?: string;
  buttonPositive?: string;
  buttonNegative?: string;
  buttonNeutral?: string;
  items?: string[];
}

/** Mocks of native dialogs and toasts. */
function createDialogModules(dialogs: SystemDialogs): Record<string, NativeModuleMembers> {
  const join = (...texts: (string | undefined)[]) => texts.filter(Boolean).join(': ');
  return {
    ToastAndroid: {
      getConstants: () => ({ SHORT: 0, LONG: 1, TOP: 1, BOTTOM: 2, CENTER: 3 }),
      show: (text: string) => dialogs.tell('toast', text),
    },
    ShareModule: {
      async share({ message, url }: { message?: string; url?: string }) {
        dialogs.tell('share', message ?? url ?? '');
        return { action: 'sharedAction' };
      },
    },
    ActionSheetManager: {
      showShareActionSheetWithOptions(
        content: { message?: string; url?: string },
        _fail: ModuleCallback,
        done: ModuleCallback,
      ) {
        dialogs.tell('share', content.message ?? content.url ?? '');
        done(true);
      },
      showActionSheetWithOptions(
        menu: { title?: string; message?: string; options: string[] },
        answer: ModuleCallback,
      ) {
        const buttons = menu.options.map((text, index): [string, number] => [text, index]);
        dialogs.showDialog('menu', join(menu.title, menu.message), buttons, answer);
      },
    },
    DialogManagerAndroid: {
      getConstants: () => ({
        buttonClicked: 'buttonClicked',
        dismissed: 'dismissed',
        buttonPositive: -1,
        buttonNegative: -2,
        buttonNeutral: -3,
      }),
      showAlert(alert: AndroidAlert, _fail: ModuleCallback, answer: ModuleCallback) {
        // React Native on Android drops alerts that open while the app is in the background.
        if (dialogs.isAway()) return;
        for (const earlier of dialogs.removeDialogs((kind) => kind === 'alert')) earlier.answer();
        const buttons = [alert.buttonPositive, alert.buttonNegative, alert.buttonNeutral]
          .map((text, index): [string, number] => [text ?? '', -1 - index])
          .concat((alert.items ?? []).map((text, index) => [text, index]))
          .filter(([text]) => text);
        dialogs.showDialog('alert', join(alert.title, alert.message), buttons, (key) =>
          key === undefined ? answer('dismissed') : answer('buttonClicked', key),
        );
      },
    },
    AlertManager: {
      alertWithArgs(
        alert: { title?: string; message?: string; buttons: Record<string, string>[] },
        answer: ModuleCallback,
      ) {
        const buttons = alert.buttons.flatMap((button) =>
          Object.entries(button).map(([key, text]): [string, string] => [text, key]),
        );
        dialogs.showDialog('alert', join(alert.title, alert.message), buttons, answer);
      },
    },
  };
}
