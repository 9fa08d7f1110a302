import { readFileSync } from 'node:fs';
import { type Context, runInContext } from 'node:vm';
import { createAnimations } from './animations';
import type { PhoneApp } from './buildPhoneApp';
import { createOutside } from './createOutside';
import type { Device } from './Device';
import { createMemory } from './Memory';
import { createCoreModules } from './natives/coreModules';
import { createNatives } from './natives/createNatives';
import { createPerson } from './natives/createPerson';
import { createExpoModules } from './natives/expoModules';
import { type Connection, createNetwork } from './natives/network';
import type { Realm } from './Outside';
import { createViews } from './views/createViews';
import { findText, getName } from './views/findText';
import type { Screen } from './views/layOut';
import { getBox, getText, isHeader, isInput, isText, type ViewNode } from './views/ViewNode';

export interface PhoneOptions {
  app: PhoneApp;
  serverAddress: string;
  /** That of another phone starts the same one again. */
  memory?: ReturnType<typeof createMemory>;
  device?: Device;
  connection?: Connection;
  screen?: Partial<Screen>;
}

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
  const screen: Screen = {
    size: { width: 390, height: 844 },
    insets: { top: 32, right: 0, bottom: 24, left: 0 },
    fontScale: 1,
    headerHeight: isIos ? 44 : 56,
    ...givenScreen,
  };
  const { outside, context, log, timers } = createOutside();
  const { realm, emit } = outside;
  const views = await createViews(screen, outside);
  const person = createPerson(isIos, device, outside);
  const network = createNetwork(connection, memory, outside);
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
      },
      expoModules: {
        ...createExpoModules({
          isIos,
          device,
          memory,
          person,
          config: withServer(app.config, serverAddress),
          insets: screen.insets,
        }),
        ExpoFetchModule: network.ExpoFetchModule,
      },
    },
    outside,
  );
  realm.nativeFabricUIManager = views.manager;
  realm.__turboModuleProxy = getNative;
  realm.nativeModuleProxy = new Proxy(
    {},
    { get: (_, name) => (typeof name === 'string' ? getNative(name) : undefined) },
  );
  runApp(app, context, realm);

  const toNode = (target: string | ViewNode) => (typeof target === 'string' ? phone.find(target) : target);

  const getLastEntries = () =>
    log
      .slice(-8)
      .map(({ kind, text }) => `${kind}: ${text.slice(0, 200)}`)
      .join('\n');

  const phone = {
    views,
    log,
    memory,
    device,
    connection,
    /** What lies over the app and waits for the person: questions of the system, browser windows. */
    open: person.open,
    leave: person.leave,
    comeBack: person.comeBack,
    errors: () => log.filter(({ kind }) => kind === 'error' || kind === 'warning').map(({ text }) => text),

    /** Until the app has done all that it has to do for now. */
    async settle(patience = 20_000) {
      const isBusy = () => !views.isDrawn() || views.isBusy() || network.isBusy() || timers.isBusy();
      const start = performance.now();
      for (let calmTurns = 0; calmTurns < 3; await pause(1)) {
        calmTurns = isBusy() ? 0 : calmTurns + 1;
        if (performance.now() - start > patience)
          throw new Error(`The app does not come to rest:\n${getLastEntries()}`);
      }
    },

    /** What a person reads, from top to bottom: texts, [fields] and <buttons that only have a name>. */
    read() {
      const words: (string | undefined)[] = [];
      for (const node of views.walk()) {
        const name = getName(node);
        if (isHeader(node)) words.push(node.props.title);
        else if (isInput(node)) words.push(`[${node.props.text || node.props.placeholder || name || ''}]`);
        else if (isText(node)) words.push(/[\p{L}\p{N}]/u.test(getText(node)) ? getText(node) : undefined);
        else if (node.props.accessible && name) words.push(`<${name}>`);
      }
      return words.filter(Boolean).join(' | ');
    },

    async find(text: string, patience = 5000): Promise<ViewNode> {
      for (const start = performance.now(); performance.now() - start < patience; await pause(50)) {
        const found = findText(views.getRoots(), text);
        if (found) return found;
      }
      throw new Error(`Nothing says "${text}". The phone shows: ${phone.read()}`);
    },

    async tap(target: string | ViewNode, { hold = 30 } = {}) {
      const node = await toNode(target);
      const { x, y, width, height } = getBox(node);
      const createTouch = () => ({
        identifier: 0,
        target: node.tag,
        pageX: x + width / 2,
        pageY: y + height / 2,
        locationX: width / 2,
        locationY: height / 2,
        timestamp: performance.now(),
      });
      const start = createTouch();
      const touches = [start];
      views.send(node, 'topTouchStart', { ...start, touches, changedTouches: touches, targetTouches: touches });
      await pause(hold);
      const end = createTouch();
      views.send(node, 'topTouchEnd', { ...end, touches: [], changedTouches: [end], targetTouches: [] });
      await pause(100);
    },

    async type(target: string | ViewNode, text: string) {
      const node = await toNode(target);
      views.send(node, 'topFocus');
      views.send(node, 'topChange', { text, eventCount: 1 });
      await pause(50);
    },

    /** Answers what lies over the app, or closes it. */
    async answer(button?: string) {
      const question = person.open.pop();
      question?.answer(button === undefined ? undefined : question.buttons.get(button));
      await pause(100);
    },

    /** As when somebody taps a link in a mail. */
    follow: (link: string) => emit('url', { url: link }),
    pressBack: () => emit('hardwareBackPress'),

    turnOff() {
      timers.clearAll();
      network.closeAll();
    },
  };
  return phone;
}

export type Phone = Awaited<ReturnType<typeof startPhone>>;

/** A build serves any server: its addresses are in the configuration, which the native side hands over. */
function withServer(config: PhoneApp['config'], address: string): PhoneApp['config'] {
  const addresses = {
    apiAddress: address,
    webSocketAddress: address.replace('http', 'ws'),
    websiteAddress: address,
    hostedWebAddress: address,
  };
  return { ...config, extra: { ...config.extra, settings: { ...config.extra.settings, ...addresses } } };
}

function runApp({ bundle }: PhoneApp, context: Context, realm: Realm) {
  runInContext(readFileSync(bundle, 'utf8'), context, { filename: bundle });
  const registry = realm.RN$AppRegistry as { runApplication: (name: string, options: object) => void };
  registry.runApplication('main', { rootTag: 1, initialProps: {}, fabric: true, concurrentRoot: true });
}
