import { readFileSync } from 'node:fs';
import { type Context, Script } from 'node:vm';
import { createAnimations } from './animations';
import type { PhoneApp } from './buildPhoneApp';
import { createHand } from './createHand';
import { createOutside, type LogEntry } from './createOutside';
import type { Device, Notification, Push } from './Device';
import { createMemory } from './Memory';
import { createCoreModules } from './natives/coreModules';
import { createKeyboard } from './natives/createKeyboard';
import { createNatives } from './natives/createNatives';
import { createNotifications } from './natives/createNotifications';
import { createPerson } from './natives/createPerson';
import { createPhotos } from './natives/createPhotos';
import { createExpoModules, type SystemWindow } from './natives/expoModules';
import { createFirebaseModules } from './natives/firebaseModules';
import { type Connection, createNetwork } from './natives/network';
import type { Realm } from './Outside';
import { createViews } from './views/createViews';
import type { Screen } from './views/layOut';

export interface PhoneOptions {
  app: PhoneApp;
  serverAddress: string;
  /** That of another phone starts the same one again. */
  memory?: ReturnType<typeof createMemory>;
  device?: Device;
  connection?: Connection;
  screen?: Partial<Screen>;
}

/** In milliseconds. */
const PATIENCE = 60_000;

const pause = (duration: number) => new Promise((resolve) => setTimeout(resolve, duration));

/**
 * A phone without a phone: runs the app's own Android or iOS build, with the native side played by this folder. What
 * comes back is the hand that holds it.
 */
export async function startPhone({
  app,
  serverAddress,
  memory = createMemory(),
  device = {},
  connection = {},
  screen: givenScreen,
}: PhoneOptions) {
  const isIos = app.system === 'ios';
  const insets = { top: 32, right: 0, bottom: 24, left: 0 };
  const screen: Screen = {
    size: { width: 390, height: 844 },
    scale: 3,
    insets,
    fontScale: 1,
    headerHeight: isIos ? 44 : 56,
    sheetTop: isIos ? insets.top + 10 : 0,
    ...givenScreen,
  };
  const { outside, context, log, timers, passTime } = createOutside();
  const { realm, emit } = outside;
  const keyboard = createKeyboard(isIos, screen, emit);
  const views = await createViews(screen, keyboard, outside);
  const person = createPerson(isIos, device, outside);
  const network = createNetwork(isIos, connection, memory, outside);
  const window: SystemWindow = { isThere: true, isKeptAwake: false };
  const notifications = createNotifications(isIos, device, memory, outside);
  const animations = createAnimations(views, emit);
  const getNative = createNatives(
    {
      linked: app.linked,
      memory,
      coreModules: {
        ...createCoreModules({ isIos, device, realm, screen, person }),
        NativeDOMCxx: views.dom,
        NativeAnimatedModule: animations,
        NativeAnimatedTurboModule: animations,
        WebSocketModule: network.WebSocketModule,
        Networking: network.Networking,
        RNCImageCropPicker: createPhotos(isIos),
        ...createFirebaseModules(notifications.coreModules),
      },
      expoModules: {
        ...createExpoModules({
          isIos,
          device,
          memory,
          person,
          window,
          config: withServer(app.config, serverAddress),
          insets: screen.insets,
        }),
        ExpoFetchModule: network.ExpoFetchModule,
        ...notifications.expoModules,
      },
    },
    outside,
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
  // iOS shows other pages and menus as it shows the navigator's dialogs, which know no others above them.
  views.onSheets(() => person.takeAway((kind) => kind === 'browser' || kind === 'menu'));
  const errors = (start = 0) => log.slice(start).flatMap(getError);
  try {
    runApp(app, context, realm);
  } catch (error) {
    // React Native only tells that there is no app: why was said before.
    throw new Error(["The app doesn't start.", ...errors(), (error as Error).message].join('\n\n'));
  }

  const getLastEntries = () =>
    log
      .slice(-8)
      .map(({ kind, text }) => `${kind}: ${text.slice(0, 200)}`)
      .join('\n');

  /** Until the app has done all that it has to do for now. */
  async function settle() {
    const isBusy = () => !views.isDrawn() || views.isBusy() || network.isBusy() || timers.isBusy();
    const start = performance.now();
    for (let calmTurns = 0; calmTurns < 3; await pause(1)) {
      calmTurns = isBusy() ? 0 : calmTurns + 1;
      if (performance.now() - start > PATIENCE) throw new Error(`The app does not come to rest:\n${getLastEntries()}`);
    }
  }

  let surface = FIRST_SURFACE;

  /** On Android, whoever comes by a tap elsewhere finds the app without what lay over it. */
  function comeBy(tell: () => void) {
    tell();
    if (!isIos) for (const page of person.takeAway((kind) => kind === 'browser' || kind === 'open')) page.answer();
  }

  return {
    ...createHand({ isIos, views, keyboard, settle }),
    settle,
    /** Makes values of the app's own out of plain ones, to hand them over. */
    adopt: outside.adopt,
    /** When the app's code was defined: with the first that runs, React Native looks for its native modules. */
    startTime,
    views,
    keyboard,
    log,
    memory,
    device,
    connection,
    window,
    /** What lies over the app and waits for the person: questions of the system, browser windows. */
    open: person.open,
    /** The app draws that it is away before anything else happens, as on a phone, where events come one by one. */
    async leave() {
      person.leave();
      await pause(0);
    },
    /** After this many milliseconds. */
    comeBack(duration = 0) {
      if (duration > 0) passTime(duration);
      person.comeBack();
    },
    /** What went wrong since the log had this length. */
    errors,

    /** Answers what lies over the app, or closes it. */
    async answer(button?: string) {
      person.answer(button);
      await settle();
    },

    /** As when somebody taps a link in a mail. */
    follow: (link: string) => comeBy(() => emit('url', { url: link })),
    /** A push arrives while the app is open. */
    receivePush: (push: Push) => emit('rnfb_messaging_message_received', push),
    /** A push is tapped while the app runs. */
    tapPush: (push: Push) => comeBy(() => notifications.tapPush(push)),
    /** The same with a notification that the app has shown itself. */
    tapNotification: (notification: Notification) => comeBy(() => notifications.tapNotification(notification)),
    pressBack: () => emit('hardwareBackPress'),

    /** Android makes its window anew, as after a change of the text size. The app's code runs on. */
    async renewWindow() {
      person.leave();
      for (const alert of person.takeAway((kind) => kind === 'alert')) alert.answer();
      // Nobody has opened this one.
      device.link = undefined;
      Object.assign(window, { isThere: false, isKeptAwake: false });
      (realm.RN$stopSurface as (surface: number) => void)(surface);
      await pause(50);
      window.isThere = true;
      surface += 10;
      runSurface(realm, surface);
      person.comeBack();
      await settle();
    },

    turnOff() {
      timers.turnOff();
      network.closeAll();
    },
  };
}

export type Phone = Awaited<ReturnType<typeof startPhone>>;

function getError({ kind, text }: LogEntry): string[] {
  if (kind === 'call') return [`Nobody has written yet what a phone answers to ${text}: phone/natives/ is the place.`];
  return kind === 'error' || kind === 'warning' ? [text] : [];
}

/** A build serves any server: the settings are in the configuration, which the native side hands over. */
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

/** Compiled once, however many phones run them. */
const scripts = new Map<string, Script>();

function runApp({ bundle }: PhoneApp, context: Context, realm: Realm) {
  const script = scripts.get(bundle) ?? new Script(readFileSync(bundle, 'utf8'), { filename: bundle });
  scripts.set(bundle, script);
  script.runInContext(context);
  runSurface(realm, FIRST_SURFACE);
}

const FIRST_SURFACE = 1;

function runSurface(realm: Realm, rootTag: number) {
  const registry = realm.RN$AppRegistry as { runApplication: (name: string, options: object) => void };
  registry.runApplication('main', { rootTag, initialProps: {}, fabric: true, concurrentRoot: true });
}
