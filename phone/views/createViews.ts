import type { Outside } from '../Outside';
import { findMisplacedTexts } from './findMisplacedTexts';
import { createLayOut, type Screen } from './layOut';

import {
  type Box,
  findParent,
  getBox,
  getText,
  isDialog,
  isScreen,
  isText,
  type Props,
  type ViewNode,
  walkInSight,
} from './ViewNode';

type Dispatch = (handle: unknown, type: string, event: unknown) => void;
type FollowEvent = (tag: number, type: string, event: object) => void;

/**
 * The side of a phone that shows things: keeps the views that the app commits, lays them out, tells the app the sizes,
 * and passes touches and other events on.
 */
export async function createViews(screen: Screen, { adopt, report }: Outside) {
  const layOut = await createLayOut(screen);
  let roots: ViewNode[] = [];
  let dispatch: Dispatch = () => undefined;
  let followEvent: FollowEvent = () => undefined;
  let isLayoutRequested = false;
  const boxes = new Map<number, Box>();
  /** What the app was told last, so that it hears only news. */
  const told = new Map<string, string>();
  /** What animations have set, by view. */
  const animated = new Map<number, Props>();

  /** A node that was committed keeps its place under its tag. */
  const boxOf = (node: ViewNode) => boxes.get(node.tag) ?? getBox(node);
  const copy = (node: ViewNode, props: object, children: ViewNode[]): ViewNode => ({
    ...node,
    props: { ...node.props, ...props },
    children: [...children],
  });

  type Tell = (...sizes: number[]) => void;
  const measures = {
    measure(node: ViewNode, tell: Tell) {
      const { x, y, width, height } = boxOf(node);
      tell(0, 0, width, height, x, y);
    },
    measureInWindow(node: ViewNode, tell: Tell) {
      const { x, y, width, height } = boxOf(node);
      tell(x, y, width, height);
    },
    measureLayout(node: ViewNode, other: ViewNode, _fail: unknown, tell: Tell) {
      const { x, y, width, height } = boxOf(node);
      tell(x - boxOf(other).x, y - boxOf(other).y, width, height);
    },
    getBoundingClientRect(node: ViewNode) {
      const { x, y, width, height } = boxOf(node);
      return [x, y, width, height];
    },
  };

  /** The same for code that asks a view as one asks an element of a page. */
  const dom = {
    ...measures,
    linkRootNode: () => ({}),
    getOffset: (node: ViewNode) => [null, boxOf(node).y, boxOf(node).x],
    getInnerSize: (node: ViewNode) => [boxOf(node).width, boxOf(node).height],
    getScrollPosition: () => [0, 0],
    getScrollSize: (node: ViewNode) => [boxOf(node).width, boxOf(node).height],
    getBorderWidth: () => [0, 0, 0, 0],
    getTagName: (node: ViewNode) => `RN:${node.view}`,
    getTextContent: getText,
    isConnected: (node: ViewNode) => boxes.has(node.tag),
    getChildNodes: (node: ViewNode) => node.children.map((child) => child.handle),
    getParentNode: (node: ViewNode) => findParent(roots, node)?.handle ?? null,
  };

  const ignore = () => undefined;
  /** What React Native's renderer asks of a phone: it makes and copies nodes, and commits whole trees. */
  const manager = {
    createNode: (tag: number, view: string, _root: number, props: Props, handle: unknown): ViewNode => ({
      tag,
      view,
      handle,
      props: { ...props },
      children: [],
    }),
    cloneNode: (node: ViewNode) => copy(node, {}, node.children),
    cloneNodeWithNewChildren: (node: ViewNode, children: ViewNode[] = []) => copy(node, {}, children),
    cloneNodeWithNewProps: (node: ViewNode, props: Props) => copy(node, props, node.children),
    cloneNodeWithNewChildrenAndProps: (node: ViewNode, children: ViewNode[] | Props, props: Props = {}) =>
      Array.isArray(children) ? copy(node, props, children) : copy(node, children, []),
    createChildSet: () => [],
    appendChildToSet: (children: ViewNode[], child: ViewNode) => void children.push(child),
    appendChild(node: ViewNode, child: ViewNode) {
      node.children.push(child);
      return node;
    },
    completeRoot(_tag: number, children: ViewNode[]) {
      roots = children;
      requestLayout();
    },
    registerEventHandler(handler: Dispatch) {
      dispatch = handler;
    },
    ...measures,
    dispatchCommand: (node: ViewNode, command: string, values: unknown) =>
      report('command', `${node.view}.${command} ${JSON.stringify(values)}`),
    findShadowNodeByTag_DEPRECATED: () => null,
    compareDocumentPosition: () => 0,
    configureNextLayoutAnimation: ignore,
    sendAccessibilityEvent: ignore,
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
    if (!isLayoutRequested) setTimeout(showNews, 4);
    isLayoutRequested = true;
  }

  function showNews() {
    isLayoutRequested = false;
    layOut(roots, animated);
    const events: [ViewNode, string, object][] = [];
    for (const root of roots) tellSizes(root, { x: 0, y: 0 }, events);
    for (const event of events) send(...event);
  }

  function tellSizes(node: ViewNode, parent: { x: number; y: number }, events: [ViewNode, string, object][]) {
    if (!node.box) return;
    const { x, y, width, height } = node.box;
    boxes.set(node.tag, node.box);
    const tell = (type: string, event: object) => {
      const [key, news] = [`${type} ${node.tag}`, JSON.stringify(event)];
      if (told.get(key) !== news) events.push([node, type, event]);
      told.set(key, news);
    };
    if (node.props.onLayout) tell('topLayout', { layout: { x: x - parent.x, y: y - parent.y, width, height } });
    if (node.view === 'RNCSafeAreaProvider') tell('topInsetsChange', { insets: getInsets(node.box), frame: node.box });
    if (isScreen(node)) tell('topAppear', {});
    if (isDialog(node)) tell('topShow', {});
    if (!isText(node)) for (const child of node.children) tellSizes(child, { x, y }, events);
  }

  /** What notches and bars cover of a part of the screen. */
  function getInsets({ x, y, width, height }: Box) {
    const { size, insets } = screen;
    return {
      top: Math.max(insets.top - y, 0),
      left: Math.max(insets.left - x, 0),
      right: Math.max(x + width - (size.width - insets.right), 0),
      bottom: Math.max(y + height - (size.height - insets.bottom), 0),
    };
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
    dom,
    send,
    screen,
    getRoots: () => roots,
    isBusy: () => isLayoutRequested,
    /** Whether the app has drawn anything yet. */
    isDrawn: () => roots.length > 0,
    walk: () => walkInSight(roots),

    animate(tag: number, props: Props) {
      animated.set(tag, { ...animated.get(tag), ...props });
      requestLayout();
    },

    /** Hears of every event before the app does. */
    onEvent(follow: FollowEvent) {
      followEvent = follow;
    },
    findMisplacedTexts: () => findMisplacedTexts(roots, screen.fontScale),
  };
}

export type Views = Awaited<ReturnType<typeof createViews>>;
