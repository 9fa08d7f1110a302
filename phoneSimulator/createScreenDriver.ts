import type { Keyboard } from './nativeModules/createKeyboard';
import type { Views } from './views/createViews';
import { findNodeWithAncestors } from './views/findNodeWithAncestors';
import { findText, getAccessibleName } from './views/findText';
import { hitTest } from './views/hitTest';
import {
  type Box,
  getBox,
  getText,
  hasOwnWindow,
  isHeader,
  isInput,
  isScrollView,
  isSlider,
  isSwitch,
  isText,
  type ViewNode,
} from './views/ViewNode';

type TapTarget = string | ViewNode;

interface ScreenDriverOptions {
  isIos: boolean;
  views: Views;
  keyboard: Keyboard;
  settle: () => Promise<void>;
}

const wait = (duration: number) => new Promise((resolve) => setTimeout(resolve, duration));

/** Reads the screen and performs gestures. Each gesture waits until the app is idle. */
export function createScreenDriver({ isIos, views, keyboard, settle }: ScreenDriverOptions) {
  /**
   * Returns the visible texts from top to bottom, with [text fields] and <buttons that only have an accessible name>.
   */
  function read() {
    const words: (string | undefined)[] = [];
    for (const node of views.walk()) {
      const name = getAccessibleName(node);
      if (isHeader(node)) words.push(node.props.title);
      else if (isInput(node))
        words.push(`[${node.props.text || getText(node) || node.props.placeholder || name || ''}]`);
      else if (isText(node)) words.push(/[\p{L}\p{N}]/u.test(getText(node)) ? getText(node) : undefined);
      else if (node.props.accessible && name) words.push(`<${name}>`);
    }
    // Skip repetitions: outlined text fields render their label several times.
    return words.filter((word, index) => word && word !== words[index - 1]).join(' | ');
  }

  async function find(text: string, patience = 20_000, interval = 5): Promise<ViewNode> {
    for (const start = performance.now(); performance.now() - start < patience; await wait(interval)) {
      const found = findText(views.getRoots(), text);
      if (found) return found;
    }
    throw new Error(`Found no "${text}". Visible texts: ${read()}`);
  }

  const toNode = (target: TapTarget) => (typeof target === 'string' ? find(target) : views.getLatest(target));
  const findScroller = (node: ViewNode) =>
    findNodeWithAncestors(views.getRoots(), node.tag).findLast((each) => each !== node && isScrollView(each));

  /** Scrolls until a node is visible above the keyboard. */
  async function scrollIntoView(target: TapTarget): Promise<ViewNode> {
    const node = await toNode(target);
    const scroller = findScroller(node);
    const middle = getCenter(getBox(node));
    const view = scroller ? getBox(scroller) : { x: 0, y: 0, ...views.screen.size };
    const bottom = Math.min(view.y + view.height, keyboard.getTop());
    const isInSight = middle.y > view.y && middle.y < bottom && middle.x > view.x && middle.x < view.x + view.width;
    if (isInSight) return node;
    if (!scroller)
      throw new Error(`"${getAccessibleName(node) ?? getText(node)}" is outside the viewport, and nothing scrolls.`);
    const distance = { x: middle.x - (view.x + view.width / 2), y: middle.y - (view.y + bottom) / 2 };
    views.scrollBy(scroller, distance);
    await settle();
    return views.getLatest(node);
  }

  /** Toggles a switch, whose props differ between the systems. */
  function flip(node: ViewNode) {
    const { on, value = on, enabled = true, disabled = !enabled } = node.props;
    if (!disabled) views.send(node, 'topChange', { target: node.tag, value: !value });
  }

  /** Moves Android's native slider by 5 %, as TalkBack does. */
  function moveSlider(node: ViewNode, actionName: string) {
    const { value = 0 } = node.props;
    const change = actionName === 'increment' ? 5 : -5;
    views.send(node, 'topChange', { value: Math.min(Math.max(Number(value) + change, 0), 100) });
    return settle();
  }

  async function touch(node: ViewNode, duration: number, at = { x: 0.5, y: 0.5 }) {
    while (views.isScrolling()) await wait(5);
    const { x, y, width, height } = getBox(node);
    const window = findNodeWithAncestors(views.getRoots(), node.tag).findLast(hasOwnWindow);
    const place = { locationX: width * at.x, locationY: height * at.y };
    const createTouch = () => ({
      ...place,
      identifier: 0,
      target: node.tag,
      pageX: x + place.locationX,
      pageY: y + place.locationY - (window ? getBox(window).y : 0),
      timestamp: performance.now(),
    });
    const start = createTouch();
    const touches = [start];
    const touched = getTouchTarget(node);
    views.send(touched, 'topTouchStart', { ...start, touches, changedTouches: touches, targetTouches: touches });
    await wait(duration);
    const end = createTouch();
    views.send(touched, 'topTouchEnd', { ...end, touches: [], changedTouches: [end], targetTouches: [] });
    if (isInput(node)) views.focus(node);
    if (isSwitch(node)) flip(node);
    await settle();
  }

  return {
    read,
    find,

    /** Taps the centre of a view, or another point given as a fraction of its size. */
    tap: async (target: TapTarget, at?: { x: number; y: number }) => touch(await scrollIntoView(target), 30, at),
    hold: async (target: TapTarget) => touch(await scrollIntoView(target), 800),

    /**
     * Double tap with a screen reader: triggers the view's accessibility action. Without one, touches the centre of the
     * view, even if another view covers it.
     */
    async activate(target: TapTarget) {
      const node = await toNode(target);
      if (isIos && node.props.onAccessibilityTap) views.send(node, 'topAccessibilityTap');
      else if (!isIos && getAccessibilityActions(node).includes('activate'))
        views.send(node, 'topAccessibilityAction', { actionName: 'activate' });
      else if (!isIos && node.props.onClick) views.send(node, 'topClick');
      else {
        const middle = getCenter(getBox(await scrollIntoView(node)));
        return touch(hitTest(views.getRoots(), middle) ?? node, 30);
      }
      return settle();
    },

    /**
     * Performs an accessibility action. For adjustable views, iOS derives "increment" and "decrement" from the role.
     */
    async act(target: TapTarget, actionName: string) {
      const node = await toNode(target);
      if (!isIos && isSlider(node)) return moveSlider(node, actionName);
      const actions = isIos && node.role === 'adjustable' ? ['increment', 'decrement'] : getAccessibilityActions(node);
      if (!actions.includes(actionName))
        throw new Error(`"${getAccessibleName(node)}" has no accessibility action "${actionName}".`);
      views.send(node, 'topAccessibilityAction', { actionName });
      await settle();
    },

    /** VoiceOver's escape gesture, handled by the closest ancestor that supports it. */
    async escape(target: TapTarget) {
      const path = findNodeWithAncestors(views.getRoots(), (await toNode(target)).tag);
      const exit = path.findLast(({ props }) => props.onAccessibilityEscape);
      if (!exit) throw new Error('Nothing handles the escape gesture here.');
      views.send(exit, 'topAccessibilityEscape');
      await settle();
    },

    async type(target: TapTarget, text: string) {
      const node = await scrollIntoView(target);
      views.focus(node);
      views.enterText(node, text);
      await settle();
    },

    async scroll(target: TapTarget, distance: { x?: number; y?: number }) {
      const node = await toNode(target);
      views.scrollBy(isScrollView(node) ? node : findScroller(node), distance);
      await settle();
    },

    /** Pull to refresh in the list that contains the target. */
    async pullDown(target: TapTarget) {
      const path = findNodeWithAncestors(views.getRoots(), (await toNode(target)).tag);
      const refresher = path
        .flatMap((node) => [node, ...node.children])
        .findLast(({ view }) => /RefreshLayout|RefreshControl|PullToRefresh/.test(view));
      if (!refresher) throw new Error('Nothing here supports pull to refresh.');
      views.send(refresher, 'topRefresh');
      await settle();
    },
  };
}

/** Returns the node that receives the touch: a text may contain only a link, which is a nested text. */
function getTouchTarget(node: ViewNode): ViewNode {
  const [inner, ...others] = node.children;
  return inner?.view === 'RCTVirtualText' && others.length === 0 ? getTouchTarget(inner) : node;
}

const getAccessibilityActions = ({ props }: ViewNode) =>
  ((props.accessibilityActions ?? []) as { name: string }[]).map(({ name }) => name);

const getCenter = ({ x, y, width, height }: Box) => ({ x: x + width / 2, y: y + height / 2 });
