import { readFileSync } from 'node:fs';
import { type Context, Script } from 'node:vm';
import type { Realm } from './AppRuntime';
import { createAnimations } from './animations';
import type { PhoneApp } from './buildPhoneApp';
import { createAppRuntime, type LogEntry } from './createAppRuntime';
import { createScreenDriver } from './createScreenDriver';
import type { Device, Notification, Push } from './Device';
import { createCoreModules } from './nativeModules/coreModules';
import { createImagePickerModule } from './nativeModules/createImagePickerModule';
import { createKeyboard } from './nativeModules/createKeyboard';
import { createNativeModuleGetter } from './nativeModules/createNativeModuleGetter';
import { createNotifications } from './nativeModules/createNotifications';
import { createSystemDialogs } from './nativeModules/createSystemDialogs';
import { createExpoModules, type SystemWindow } from './nativeModules/expoModules';
import { createFirebaseModules } from './nativeModules/firebaseModules';
import { type ConnectionState, createNetwork } from './nativeModules/network';
import { createPersistentState } from './PersistentState';
import { createViews } from './views/createViews';
import type { Screen } from './views/yogaLayout';

export interface PhoneOptions {
  app: PhoneApp;
  serverAddress: string;
  /** Pass the memory of another phone to restart that phone. */
  memory?: ReturnType<typeof createPersistentState>;
  device?: Device;
  connection?: ConnectionState;
  screen?: Partial<Screen>;
}

/** In milliseconds. */
const START_TIMEOUT = 60_000;

const wait = (duration: number) => new Promise((resolve) => setTimeout(resolve, duration));

/**
 * Runs the Android or iOS build of the app in Node.js, with a mocked native side. Returns functions to operate the
 * phone.
 */
export async function startPhone({
  app,
  serverAddress,
  memory = createPersistentState(),
  device = {},
  connection = {},
  screen: givenScreen,
}: PhoneOptions) {
  const isIos = app.platform === 'ios';
  const insets = { top: 32, right: 0, bottom: 24, left: 0 };
  const screen: Screen = {
    size: { width: 390, height: 844 },
    scale: 3,
    insets,
    fontScale: 1,
    titleScale: isIos ? 1 : (givenScreen?.fontScale ?? 1),
    headerHeight: isIos ? 44 : 56,
    sheetTop: isIos ? insets.top + 10 : 0,
    ...givenScreen,
  };
  const { runtime, context, log, timers, advanceClock } = createAppRuntime();
  const { realm, emit } = runtime;
  const keyboard = createKeyboard(isIos, screen, emit);
  const views = await createViews(screen, keyboard, runtime);
  const dialogs = createSystemDialogs(isIos, device, runtime);
  const network = createNetwork(isIos, connection, memory, runtime);
  const window: SystemWindow = { isThere: true, isKeptAwake: false };
  const notifications = createNotifications(isIos, device, memory, runtime);
  const animations = createAnimations(views, emit);
  const getNative = createNativeModuleGetter(
    {
      linked: app.linked,
      memory,
      coreModules: {
        ...createCoreModules({ isIos, device, realm, screen, dialogs }),
        NativeDOMCxx: views.dom,
        NativeAnimatedModule: animations,
        NativeAnimatedTurboModule: animations,
        WebSocketModule: network.WebSocketModule,
        Networking: network.Networking,
        RNCImageCropPicker: createImagePickerModule(isIos),
        ...createFirebaseModules(notifications.coreModules),
      },
      expoModules: {
        ...createExpoModules({
          isIos,
          device,
          memory,
          dialogs,
          window,
          config: withServer(app.config, serverAddress),
          insets: screen.insets,
        }),
        ExpoFetchModule: network.ExpoFetchModule,
        ...notifications.expoModules,
      },
    },
    runtime,
  );
  realm.nativeFabricUIManager = views.manager;
  let startTime = 0;
  realm.__turboModuleProxy = (name: string) => {
    startTime ||= performance.now();
    return getNative(name);
  };
  realm.nativeModuleProxy = new Proxy(
    {},
    { get: (_, name) => (typeof name === 'string' ? getNative(name) : undefined) },
  );
  // On iOS, opening or closing a modal dismisses in-app browsers and menus.
  views.onSheets(() => dialogs.removeDialogs((kind) => kind === 'browser' || kind === 'menu'));
  const errors = (start = 0) => log.slice(start).flatMap(getErrors);
  try {
    runAppBundle(app, context, realm);
  } catch (error) {
    // React Native only says that there is no app; the cause was logged before.
    throw new Error(["The app doesn't start.", ...errors(), (error as Error).message].join('\n\n'));
  }

  const getLastEntries = () =>
    log
      .slice(-8)
      .map(({ kind, text }) => `${kind}: ${text.slice(0, 200)}`)
      .join('\n');

  /** Waits until the app is idle: nothing to render, no requests in flight and no short timers. */
  async function settle() {
    const isBusy = () => !views.isDrawn() || views.isBusy() || network.isBusy() || timers.isBusy();
    const start = performance.now();
    for (let calmTurns = 0; calmTurns < 3; await wait(1)) {
      calmTurns = isBusy() ? 0 : calmTurns + 1;
      if (performance.now() - start > START_TIMEOUT)
        throw new Error(`The app doesn't become idle:\n${getLastEntries()}`);
    }
  }

  let surface = FIRST_SURFACE;

  /** On Android, opening the app from a notification or link closes what covers it. */
  function openAppWith(tell: () => void) {
    tell();
    if (!isIos)
      for (const page of dialogs.removeDialogs((kind) => kind === 'browser' || kind === 'open')) page.answer();
  }

  return {
    ...createScreenDriver({ isIos, views, keyboard, settle }),
    settle,
    /** Copies plain values into the app's realm, to pass them to its functions. */
    copyToRealm: runtime.copyToRealm,
    /** When the first module ran, which is when React Native first looks up a native module. */
    startTime,
    views,
    keyboard,
    log,
    memory,
    device,
    connection,
    window,
    /** Open system dialogs and browser windows. */
    open: dialogs.open,
    /** Moves the app to the background, and lets it render before the next event, as on a real phone. */
    async leave() {
      dialogs.leave();
      await wait(0);
    },
    /** Moves the app to the foreground, after advancing the clock by some milliseconds. */
    resume(duration = 0) {
      if (duration > 0) advanceClock(duration);
      dialogs.resume();
    },
    /** Errors and warnings since the log had the given length. */
    errors,

    /** Presses a button of the topmost dialog, or dismisses it. */
    async answer(button?: string) {
      dialogs.answer(button);
      await settle();
    },

    /** Opens a deep link, as from an email. */
    follow: (link: string) => openAppWith(() => emit('url', { url: link })),
    /** Delivers a push while the app is in the foreground. */
    receivePush: (push: Push) => emit('rnfb_messaging_message_received', push),
    /** Taps a push notification while the app runs. */
    tapPush: (push: Push) => openAppWith(() => notifications.tapPush(push)),
    /** Taps a local notification while the app runs. */
    tapNotification: (notification: Notification) => openAppWith(() => notifications.tapNotification(notification)),
    pressBack: () => emit('hardwareBackPress'),

    /** Recreates the activity, as Android does after a change of the font size. The JavaScript keeps running. */
    async renewWindow() {
      dialogs.leave();
      for (const alert of dialogs.removeDialogs((kind) => kind === 'alert')) alert.answer();
      // The new activity wasn't opened by a link.
      device.link = undefined;
      Object.assign(window, { isThere: false, isKeptAwake: false });
      (realm.RN$stopSurface as (surface: number) => void)(surface);
      await wait(50);
      window.isThere = true;
      surface += 10;
      renderAppRoot(realm, surface);
      dialogs.resume();
      await settle();
    },

    turnOff() {
      timers.turnOff();
      network.closeAll();
    },
  };
}

export type Phone = Awaited<ReturnType<typeof startPhone>>;

function getErrors({ kind, text }: LogEntry): string[] {
  if (kind === 'call') return [`${text} has no mock: add one in phoneSimulator/nativeModules/.`];
  return kind === 'error' || kind === 'warning' ? [text] : [];
}

/** Points the build to another server, by changing the configuration that the native side passes to the app. */
function withServer(config: PhoneApp['config'], address: string): PhoneApp['config'] {
  const settings = {
    apiAddress: address,
    webSocketAddress: address.replace('http', 'ws'),
    websiteAddress: address,
    hostedWebAddress: address,
    archilogicAddress: address,
    hasFirebase: true,
  };
  return { ...config, extra: { ...config.extra, settings: { ...config.extra.settings, ...settings } } };
}

/** Compiled scripts, shared by all phones of this process. */
const compiledScripts = new Map<string, Script>();

function runAppBundle({ bundle }: PhoneApp, context: Context, realm: Realm) {
  const script = compiledScripts.get(bundle) ?? new Script(readFileSync(bundle, 'utf8'), { filename: bundle });
  compiledScripts.set(bundle, script);
  script.runInContext(context);
  renderAppRoot(realm, FIRST_SURFACE);
}

const FIRST_SURFACE = 1;

function renderAppRoot(realm: Realm, rootTag: number) {
  const registry = realm.RN$AppRegistry as { runApplication: (name: string, options: object) => void };
  registry.runApplication('main', { rootTag, initialProps: {}, fabric: true, concurrentRoot: true });
}
