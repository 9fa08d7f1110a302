import { findNodeWithAncestors } from './findNodeWithAncestors';
import {
  type Box,
  getBox,
  getOffset,
  getText,
  hasOwnWindow,
  isText,
  type Point,
  type Props,
  type ViewNode,
} from './ViewNode';
import { createYogaLayout, type Screen } from './yogaLayout';

type MeasureCallback = (...sizes: number[]) => void;

/** Returns the content view of a scroll view. */
export const getScrollContent = (node: ViewNode) => node.children.find((child) => !/Refresh/.test(child.view)) ?? node;

/** Lays out changed views, and mocks React Native's functions for measuring them. */
export async function createViewLayout(screen: Screen, getRoots: () => ViewNode[]) {
  const layOut = await createYogaLayout(screen);
  /** Positions relative to the window or sheet, as React Native measures them. */
  const boxes = new Map<number, Box>();
  /** Animated props by view. */
  const animated = new Map<number, Props>();
  /** Scroll offsets by view. */
  const offsets = new Map<number, Point>();
  /** Scroll offsets at the time of the last layout, which the positions include. */
  let laidOutOffsets = new Map(offsets);
  let isLaidOut = true;
  let layoutTime = 0;

  function layOutChanges() {
    if (isLaidOut) return;
    isLaidOut = true;
    const start = performance.now();
    layOut(getRoots(), animated, offsets);
    laidOutOffsets = new Map(offsets);
    for (const root of getRoots()) keepBoxes(root);
    layoutTime += performance.now() - start;
  }

  function keepBoxes(node: ViewNode, windowTop = 0) {
    if (!node.box) return;
    const top = hasOwnWindow(node) ? node.box.y : windowTop;
    boxes.set(node.tag, { ...node.box, y: node.box.y - top });
    if (!isText(node)) for (const child of node.children) keepBoxes(child, top);
  }

  /** Returns the current position of a view. Looks it up by tag, because the node may have been replaced since. */
  const boxOf = (node: ViewNode) => {
    layOutChanges();
    return boxes.get(node.tag) ?? getBox(node);
  };

  const measures = {
    measure(node: ViewNode, tell: MeasureCallback) {
      const { x, y, width, height } = boxOf(node);
      tell(0, 0, width, height, x, y);
    },
    measureInWindow(node: ViewNode, tell: MeasureCallback) {
      const { x, y, width, height } = boxOf(node);
      tell(x, y, width, height);
    },
    measureLayout(node: ViewNode, other: ViewNode, _fail: unknown, tell: MeasureCallback) {
      const { x, y, width, height } = boxOf(node);
      tell(x - boxOf(other).x, y - boxOf(other).y, width, height);
    },
    getBoundingClientRect(node: ViewNode) {
      const { x, y, width, height } = boxOf(node);
      return [x, y, width, height];
    },
  };

  return {
    measures,

    /** Measuring by the DOM-like API. */
    dom: {
      ...measures,
      linkRootNode: () => ({}),
      getOffset: (node: ViewNode) => [null, boxOf(node).y, boxOf(node).x],
      getInnerSize: (node: ViewNode) => [boxOf(node).width, boxOf(node).height],
      getScrollPosition: (node: ViewNode) => {
        layOutChanges();
        const { x, y } = getOffset(laidOutOffsets, node);
        return [x, y];
      },
      getScrollSize: (node: ViewNode) => [boxOf(getScrollContent(node)).width, boxOf(getScrollContent(node)).height],
      getBorderWidth: () => [0, 0, 0, 0],
      getTagName: (node: ViewNode) => `RN:${node.view}`,
      getTextContent: getText,
      isConnected: (node: ViewNode) => boxes.has(node.tag),
      getChildNodes: (node: ViewNode) => node.children.map((child) => child.handle),
      setNativeProps: () => undefined,
      getParentNode: (node: ViewNode) => findNodeWithAncestors(getRoots(), node.tag).at(-2)?.handle ?? null,
    },

    boxOf,
    animated,
    offsets,
    /** Call it after rendering or scrolling, so that the next measurement updates the layout. */
    noteChange() {
      isLaidOut = false;
    },
    getLayoutTime: () => layoutTime,
  };
}
