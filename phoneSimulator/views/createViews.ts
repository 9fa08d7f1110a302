import type { AppRuntime } from '../AppRuntime';
import type { Keyboard } from '../nativeModules/createKeyboard';
import { createViewLayout, getScrollContent } from './createViewLayout';
import { fabricNodeFunctions } from './fabricNodeFunctions';
import { findControlsWithoutRole } from './findControlsWithoutRole';
import { findFloatingButtonsAfterLists } from './findFloatingButtonsAfterLists';
import { findLowContrastTexts } from './findLowContrastTexts';
import { findNodeWithAncestors } from './findNodeWithAncestors';
import { findOverflowingTexts, findTruncatedTexts } from './findOverflowingTexts';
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
  walkVisibleNodes,
} from './ViewNode';
import { getInsets, type Screen } from './yogaLayout';

type Dispatch = (handle: unknown, type: string, event: unknown) => void;
const noop = () => undefined;

const SCROLL_END_DELAY = 20;

type ViewEvent = [ViewNode, string, object];
type HandleViewEvent = (tag: number, type: string, event: object) => void;

/** Mocks Fabric, React Native's renderer: stores the committed views, lays them out, and dispatches events. */
export async function createViews(screen: Screen, keyboard: Keyboard, { copyToRealm, report }: AppRuntime) {
  let roots: ViewNode[] = [];
  const { animated, boxOf, offsets, ...places } = await createViewLayout(screen, () => roots);
  const surfaces = new Map<number, ViewNode[]>();
  let dispatch: Dispatch = () => undefined;
  let followEvent: HandleViewEvent = () => undefined;
  let followSheets: () => unknown = noop;
  /** Tags of the open modal screens on iOS. */
  let sheets = '';
  let isNewsAwaited = false;
  /** Positions that are on the screen, updated shortly after a commit. */
  const shownBoxes = new Map<number, Box>();
  /** Last value of each event by view, to emit events only for changes. */
  const sentEvents = new Map<string, string>();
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
    // Ignored, because the new text is also set as a prop.
    setTextAndSelection: noop,
    // Switches are read from their props.
    setNativeValue: noop,
    setValue: noop,
    // Touch feedback on Android, which the simulator doesn't render.
    hotspotUpdate: noop,
    setPressed: noop,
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

  /**
   * Limits the offset to the content that is on the screen, because Android runs commands before it displays the views
   * of the same commit.
   */
  function scrollTo(node: ViewNode, wanted: Point) {
    const box = shownBoxOf(node);
    const size = shownBoxOf(getScrollContent(node));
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

  /** The functions that React calls. */
  const manager = {
    ...fabricNodeFunctions,
    completeRoot(surface: number, children: ViewNode[]) {
      surfaces.set(surface, children);
      roots = [...surfaces.values()].flat();
      const next = findOutermostNodes(roots, isSheet)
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
    // Animations end immediately.
    configureNextLayoutAnimation: (_animation: unknown, onEnd: () => void) => onEnd(),
    sendAccessibilityEvent(node: ViewNode, type: string) {
      if (type === 'focus') readOut = node;
    },
    setNativeProps: noop,
    setIsJSResponder: noop,
    findNodeAtPoint: noop,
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
    for (const root of roots) collectLayoutEvents(root, events);
    for (const event of events) send(...event);
    for (const event of scrollEvents.splice(0)) {
      send(...event);
      lastScrollTime = performance.now();
    }
    // Blur a field when its screen is removed.
    const { tag } = focused ?? {};
    if (focused && ![...walkVisibleNodes(roots)].some((node) => node.tag === tag)) blur(focused);
  }

  function collectLayoutEvents(node: ViewNode, events: ViewEvent[]) {
    const frame = boxOf(node);
    if (!node.box) return;
    shownBoxes.set(node.tag, frame);
    const tell = (type: string, event: object) => {
      const [key, eventText] = [`${type} ${node.tag}`, JSON.stringify(event)];
      if (sentEvents.get(key) !== eventText) events.push([node, type, event]);
      sentEvents.set(key, eventText);
    };
    if (node.props.onLayout) tell('topLayout', { layout: node.layout });
    if (isSafeAreaProvider(node)) tell('topInsetsChange', { insets: getInsets(node.box, screen), frame });
    if (isScreen(node)) tell('topAppear', {});
    if (isDialog(node)) tell('topShow', {});
    if (isInput(node) && node.props.autoFocus && !sentEvents.has(`focus ${node.tag}`)) {
      sentEvents.set(`focus ${node.tag}`, '');
      setTimeout(() => focus(node));
    }
    if (!isText(node)) for (const child of node.children) collectLayoutEvents(child, events);
  }

  function send(node: ViewNode, type: string, event: object = {}) {
    try {
      followEvent(node.tag, type, event);
      dispatch(node.handle, type, copyToRealm({ target: node.tag, ...event }));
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
    /** Whether a list is scrolling or has just stopped: it would capture the next touch. */
    isScrolling: () => scrollEvents.length > 0 || performance.now() - lastScrollTime < SCROLL_END_DELAY,
    /** Total duration of layouts, to subtract it from measurements, since native layout is much faster. */
    getLayoutTime: places.getLayoutTime,
    /** Whether anything was rendered. */
    isDrawn: () => roots.length > 0,
    walk: () => walkVisibleNodes(roots),

    focus,
    /** Returns the view that the app has focused for screen readers. */
    getReadOut: () => readOut,
    /** Returns the current version of a node that may have been replaced. */
    getLatest: (node: ViewNode) => findNodeWithAncestors(roots, node.tag).at(-1) ?? node,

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

    /** Sets a callback for all events, called before the app receives them. */
    onEvent(follow: HandleViewEvent) {
      followEvent = follow;
    },
    /** Returns the open dialogs. On iOS, they stay in front even if the screen below closes. */
    findDialogs: () => findOutermostNodes(roots, isDialog),
    /** Sets a callback for opening and closing modal screens on iOS. */
    onSheets(follow: () => unknown) {
      followSheets = follow;
    },
    findOverflowingTexts: () => findOverflowingTexts(roots, screen.fontScale),
    readHeaders: () => [...walkVisibleNodes(roots)].filter(isHeader).map(readHeader),
    findTruncatedTexts: () => findTruncatedTexts(roots, screen),
    findLowContrastTexts: () => findLowContrastTexts(roots),
    findFloatingButtonsAfterLists: () => findFloatingButtonsAfterLists(roots),
    findControlsWithoutRole: () => findControlsWithoutRole(roots),
  };
}

const findOutermostNodes = (nodes: ViewNode[], isWanted: (node: ViewNode) => boolean): ViewNode[] =>
  nodes.flatMap((node) => (isWanted(node) ? [node] : findOutermostNodes(node.children, isWanted)));

export type Views = Awaited<ReturnType<typeof createViews>>;
