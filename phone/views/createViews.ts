import type { Keyboard } from '../natives/createKeyboard';
import type { Outside } from '../Outside';
import { createPlaces, getContent } from './createPlaces';
import { findFaintTexts } from './findFaintTexts';
import { findLateButtons } from './findLateButtons';
import { findCutTexts, findMisplacedTexts } from './findMisplacedTexts';
import { findPath } from './findPath';
import { findSilentControls } from './findSilentControls';
import { getInsets, type Screen } from './layOut';
import { nodes } from './nodes';
import {
  type Box,
  getBox,
  getOffset,
  isDialog,
  isHeader,
  isInput,
  isSafeAreaProvider,
  isScreen,
  isSheet,
  isText,
  type Point,
  type Props,
  readHeader,
  type ViewNode,
  walkInSight,
} from './ViewNode';

type Dispatch = (handle: unknown, type: string, event: unknown) => void;
const ignore = () => undefined;

const SCROLL_REST = 20;

type ViewEvent = [ViewNode, string, object];
type FollowEvent = (tag: number, type: string, event: object) => void;

/**
 * The side of a phone that shows things: keeps the views that the app commits, lays them out, tells the app the sizes,
 * and passes touches and other events on.
 */
export async function createViews(screen: Screen, keyboard: Keyboard, { adopt, report }: Outside) {
  let roots: ViewNode[] = [];
  const { animated, boxOf, offsets, ...places } = await createPlaces(screen, () => roots);
  const surfaces = new Map<number, ViewNode[]>();
  let dispatch: Dispatch = () => undefined;
  let followEvent: FollowEvent = () => undefined;
  let followSheets: () => unknown = ignore;
  /** Which dialogs of the navigator are open on iOS. */
  let sheets = '';
  let isNewsAwaited = false;
  /** Those on the screen, which follow a little later. */
  const shownBoxes = new Map<number, Box>();
  /** What the app was told last, so that it hears only news. */
  const told = new Map<string, string>();
  const scrollEvents: ViewEvent[] = [];
  let lastScrollTime = Number.NEGATIVE_INFINITY;
  let focused: ViewNode | undefined;
  let readOut: ViewNode | undefined;
  let entries = 0;

  const shownBoxOf = (node: ViewNode) => shownBoxes.get(node.tag) ?? getBox(node);

  const commands: Record<string, (node: ViewNode, values: unknown[]) => void> = {
    focus,
    blur,
    scrollTo: (node, [x, y]) => scrollTo(node, { x: Number(x), y: Number(y) }),
    scrollToEnd: (node) => scrollTo(node, { x: Number.MAX_VALUE, y: Number.MAX_VALUE }),
    // The text that the app sets is among the props as well.
    setTextAndSelection: ignore,
    // What a switch shows is read from its properties.
    setNativeValue: ignore,
    setValue: ignore,
    // How Android shows that something is touched.
    hotspotUpdate: ignore,
    setPressed: ignore,
  };

  function focus(node: ViewNode) {
    if (focused?.tag === node.tag) return;
    if (focused) blur(focused);
    focused = node;
    send(node, 'topFocus');
    keyboard.open();
  }

  function blur(node: ViewNode) {
    if (focused?.tag !== node.tag) return;
    focused = undefined;
    send(node, 'topBlur');
    keyboard.close();
  }

  /** Only as far as what is on the screen: Android hears of a command before it shows what was drawn with it. */
  function scrollTo(node: ViewNode, wanted: Point) {
    const box = shownBoxOf(node);
    const size = shownBoxOf(getContent(node));
    const limit = (value: number, end: number) => Math.min(Math.max(value, 0), Math.max(end, 0));
    const offset = { x: limit(wanted.x, size.width - box.width), y: limit(wanted.y, size.height - box.height) };
    offsets.set(node.tag, offset);
    const event = {
      contentOffset: offset,
      contentSize: { width: size.width, height: size.height },
      layoutMeasurement: { width: box.width, height: box.height },
      contentInset: { top: 0, right: 0, bottom: 0, left: 0 },
      zoomScale: 1,
    };
    for (const type of ['topScrollBeginDrag', 'topScroll', 'topScrollEndDrag', 'topMomentumScrollEnd'])
      scrollEvents.push([node, type, event]);
    requestLayout();
  }

  /** What React Native's renderer asks of a phone. */
  const manager = {
    ...nodes,
    completeRoot(surface: number, children: ViewNode[]) {
      surfaces.set(surface, children);
      roots = [...surfaces.values()].flat();
      const next = findOutermost(roots, isSheet)
        .map(({ tag }) => tag)
        .join();
      if (sheets !== next) followSheets();
      sheets = next;
      requestLayout();
    },
    registerEventHandler(handler: Dispatch) {
      dispatch = handler;
    },
    ...places.measures,
    dispatchCommand(node: ViewNode, command: string, values: unknown[]) {
      const run = commands[command];
      if (run) run(node, values);
      else report('call', `${node.view}.${command} ${JSON.stringify(values)}`);
    },
    findShadowNodeByTag_DEPRECATED: () => null,
    compareDocumentPosition: () => 0,
    // Over as soon as it starts, like every animation here.
    configureNextLayoutAnimation: (_animation: unknown, tellEnd: () => void) => tellEnd(),
    sendAccessibilityEvent(node: ViewNode, type: string) {
      if (type === 'focus') readOut = node;
    },
    setNativeProps: ignore,
    setIsJSResponder: ignore,
    findNodeAtPoint: ignore,
    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268_435_456,
    unstable_getCurrentEventPriority: () => 32,
  };

  function requestLayout() {
    if (!isNewsAwaited) setTimeout(showNews, 4);
    isNewsAwaited = true;
    places.noteChange();
  }

  function showNews() {
    isNewsAwaited = false;
    const events: ViewEvent[] = [];
    for (const root of roots) tellSizes(root, events);
    for (const event of events) send(...event);
    for (const event of scrollEvents.splice(0)) {
      send(...event);
      lastScrollTime = performance.now();
    }
    // A field loses the focus when its screen goes.
    const { tag } = focused ?? {};
    if (focused && ![...walkInSight(roots)].some((node) => node.tag === tag)) blur(focused);
  }

  function tellSizes(node: ViewNode, events: ViewEvent[]) {
    const frame = boxOf(node);
    if (!node.box) return;
    shownBoxes.set(node.tag, frame);
    const tell = (type: string, event: object) => {
      const [key, news] = [`${type} ${node.tag}`, JSON.stringify(event)];
      if (told.get(key) !== news) events.push([node, type, event]);
      told.set(key, news);
    };
    if (node.props.onLayout) tell('topLayout', { layout: node.layout });
    if (isSafeAreaProvider(node)) tell('topInsetsChange', { insets: getInsets(node.box, screen), frame });
    if (isScreen(node)) tell('topAppear', {});
    if (isDialog(node)) tell('topShow', {});
    if (isInput(node) && node.props.autoFocus && !told.has(`focus ${node.tag}`)) {
      told.set(`focus ${node.tag}`, '');
      setTimeout(() => focus(node));
    }
    if (!isText(node)) for (const child of node.children) tellSizes(child, events);
  }

  function send(node: ViewNode, type: string, event: object = {}) {
    try {
      followEvent(node.tag, type, event);
      dispatch(node.handle, type, adopt({ target: node.tag, ...event }));
    } catch (error) {
      report('error', error);
    }
  }

  return {
    manager,
    dom: places.dom,
    send,
    screen,
    getRoots: () => roots,
    isBusy: () => isNewsAwaited,
    /** A list that has only just come to rest takes the next touch for itself. Nobody's finger is that fast. */
    isScrolling: () => scrollEvents.length > 0 || performance.now() - lastScrollTime < SCROLL_REST,
    /** A real phone does that many times faster. */
    getLayoutTime: places.getLayoutTime,
    /** Whether the app has drawn anything yet. */
    isDrawn: () => roots.length > 0,
    walk: () => walkInSight(roots),

    focus,
    /** Where the app has sent the screen reader. */
    getReadOut: () => readOut,
    /** The same view after the app has drawn it anew. */
    getLatest: (node: ViewNode) => findPath(roots, node.tag).at(-1) ?? node,

    enterText(node: ViewNode, text: string) {
      entries += 1;
      send(node, 'topChange', { text, eventCount: entries });
    },

    scrollBy(node: ViewNode | undefined, { x = 0, y = 0 }: Partial<Point>) {
      if (!node) throw new Error('Nothing here scrolls.');
      const from = getOffset(offsets, node);
      scrollTo(node, { x: from.x + x, y: from.y + y });
    },

    animate(tag: number, props: Props) {
      animated.set(tag, { ...animated.get(tag), ...props });
      requestLayout();
    },

    /** Hears of every event before the app does. */
    onEvent(follow: FollowEvent) {
      followEvent = follow;
    },
    /** On iOS they stay in front, whatever becomes of the screen that has opened them. */
    findDialogs: () => findOutermost(roots, isDialog),
    /** Hears whenever a dialog of the navigator opens or closes on iOS. */
    onSheets(follow: () => unknown) {
      followSheets = follow;
    },
    findMisplacedTexts: () => findMisplacedTexts(roots, screen.fontScale),
    readHeaders: () => [...walkInSight(roots)].filter(isHeader).map(readHeader),
    findCutTexts: () => findCutTexts(roots, screen.fontScale),
    findFaintTexts: () => findFaintTexts(roots),
    findLateButtons: () => findLateButtons(roots),
    findSilentControls: () => findSilentControls(roots),
  };
}

const findOutermost = (nodes: ViewNode[], isWanted: (node: ViewNode) => boolean): ViewNode[] =>
  nodes.flatMap((node) => (isWanted(node) ? [node] : findOutermost(node.children, isWanted)));

export type Views = Awaited<ReturnType<typeof createViews>>;
