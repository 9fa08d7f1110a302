import { type Edge, loadYoga, type Node as YogaNode } from 'yoga-layout/load';
import { getTextStyle, measureText } from './measureText';
import {
  type Box,
  getOffset,
  hasOwnWindow,
  type Insets,
  isHeader,
  isInput,
  isMultiline,
  isSafeAreaProvider,
  isScreen,
  isScrollView,
  isSheet,
  isSwitch,
  isText,
  isTopScreen,
  type Point,
  type Props,
  type Size,
  type ViewNode,
} from './ViewNode';

export interface Screen {
  size: Size;
  /** Pixel ratio; sizes are rounded to physical pixels. */
  scale: number;
  insets: Insets;
  /** Font scale of the system settings. */
  fontScale: number;
  /** The same for header titles, which iOS doesn't scale. */
  titleScale: number;
  headerHeight: number;
  /** Top edge of modal screens on iOS. */
  sheetTop: number;
}

const sides = ['left', 'top', 'right', 'bottom'] as const;

type SetStyle = (yoga: YogaNode, value: unknown) => void;

const createValueSetter =
  (setting: string, ...before: number[]): SetStyle =>
  (yoga, value) => {
    if (typeof value === 'number' || typeof value === 'string')
      (yoga as unknown as Record<string, (...values: unknown[]) => void>)[`set${setting}`]?.(...before, value);
  };

/** Creates a setter for an enum, whose values in Yoga are the indexes of these names. */
const createEnumSetter =
  (setting: string, names: string[]): SetStyle =>
  (yoga, name) => {
    const index = names.indexOf(name as string);
    if (index >= 0) createValueSetter(setting)(yoga, index);
  };

const alignments = ['auto', 'flex-start', 'center', 'flex-end', 'stretch', 'baseline', 'space-between', 'space-around'];
const edges = ['Left', 'Top', 'Right', 'Bottom', 'Start', 'End', 'Horizontal', 'Vertical', ''];
const measures = ['width', 'height', 'minWidth', 'minHeight', 'maxWidth', 'maxHeight'];

/** Sets Yoga's properties from React Native's styles. */
const styles: Record<string, SetStyle> = {
  flexDirection: createEnumSetter('FlexDirection', ['column', 'column-reverse', 'row', 'row-reverse']),
  justifyContent: createEnumSetter('JustifyContent', [
    ...['flex-start', 'center', 'flex-end', 'space-between', 'space-around', 'space-evenly'],
  ]),
  flexWrap: createEnumSetter('FlexWrap', ['nowrap', 'wrap', 'wrap-reverse']),
  position: createEnumSetter('PositionType', ['static', 'relative', 'absolute']),
  display: createEnumSetter('Display', ['flex', 'none', 'contents']),
  boxSizing: createEnumSetter('BoxSizing', ['border-box', 'content-box']),
  overflow: createEnumSetter('Overflow', ['visible', 'hidden', 'scroll']),
  alignItems: createEnumSetter('AlignItems', alignments),
  alignSelf: createEnumSetter('AlignSelf', alignments),
  alignContent: createEnumSetter('AlignContent', alignments),
  columnGap: createValueSetter('Gap', 0),
  rowGap: createValueSetter('Gap', 1),
  gap: createValueSetter('Gap', 2),
};
for (const name of [...measures, 'flexBasis', 'flex', 'flexGrow', 'flexShrink', 'aspectRatio'])
  styles[name] = createValueSetter(name.charAt(0).toUpperCase() + name.slice(1));
for (const [index, edge] of edges.entries()) {
  styles[`margin${edge}`] = createValueSetter('Margin', index);
  styles[`padding${edge}`] = createValueSetter('Padding', index);
  styles[`border${edge}Width`] = createValueSetter('Border', index);
  if (edge) styles[edge.toLowerCase()] = createValueSetter('Position', index);
}

/** Skips covered screens, which keep their last layout. */
const getChildrenToPlace = (node: ViewNode) =>
  node.children.filter((child) => !hasOwnWindow(child) && (!child.box || !isScreen(child) || isTopScreen(child, node)));

function applyStyle(yoga: YogaNode, props: Props) {
  for (const name in props) styles[name]?.(yoga, props[name]);
}

/** Returns which part of a box the system bars and the notch cover. */
export function getInsets({ x, y, width, height }: Box, { size, insets }: Screen): Insets {
  return {
    top: Math.max(insets.top - y, 0),
    left: Math.max(insets.left - x, 0),
    right: Math.max(x + width - (size.width - insets.right), 0),
    bottom: Math.max(y + height - (size.height - insets.bottom), 0),
  };
}

/** Values that a view passes to its descendants. */
interface ParentLayout {
  /** Height by which a translucent header overlaps the content. Scroll views add it as an inset. */
  covered: number;
  /** Safe area insets of the closest provider. */
  insets: Insets;
}

/** Lays out the views with Yoga, as React Native does, and sets their `box`. */
export async function createYogaLayout(screen: Screen) {
  const { size, scale, fontScale, headerHeight, sheetTop } = screen;
  const yogaModule = await loadYoga();
  const config = yogaModule.Config.create();
  config.setPointScaleFactor(scale);
  const { EDGE_TOP, EDGE_LEFT, EDGE_RIGHT } = yogaModule;

  function build(node: ViewNode, animated: Map<number, Props>, around: ParentLayout): YogaNode {
    const yoga = yogaModule.Node.create(config);
    const currentProps = { ...node.props, ...animated.get(node.tag) };
    node.yoga = yoga;
    node.currentProps = currentProps;
    applyStyle(yoga, currentProps);
    if (isText(node)) {
      yoga.setMeasureFunc((width) => measureText(node, width || Number.MAX_SAFE_INTEGER, fontScale));
      return yoga;
    }
    if (isInput(node)) {
      yoga.setMeasureFunc((width) => {
        const lineHeight = getTextStyle(node).fontSize * 1.4 * fontScale;
        if (!isMultiline(node)) return { width, height: lineHeight };
        const { height } = measureText(node, width, fontScale, String(currentProps.text ?? ''));
        return { width, height: Math.max(height, lineHeight) };
      });
      return yoga;
    }
    if (isSwitch(node)) {
      yoga.setMeasureFunc(() => ({ width: 51, height: 31 }));
      return yoga;
    }
    const inside = { ...around };
    if (isHeader(node)) applyHeader(yoga, node, around.insets.top);
    if (isScrollView(node)) {
      yoga.setOverflow(yogaModule.OVERFLOW_SCROLL);
      if (around.covered && currentProps.contentInsetAdjustmentBehavior === 'automatic')
        yoga.setPadding(EDGE_TOP, around.covered);
      inside.covered = 0;
    }
    if (isScreen(node)) inside.covered = fillScreen(yoga, node, headerHeight + around.insets.top);
    if (isSafeAreaProvider(node) && node.box) inside.insets = getInsets(node.box, screen);
    if (node.view === 'RNCSafeAreaView') applySafeArea(yoga, node.props, around.insets);
    for (const [index, child] of getChildrenToPlace(node).entries())
      yoga.insertChild(build(child, animated, inside), index);
    return yoga;
  }

  function fillScreen(yoga: YogaNode, { children }: ViewNode, headerBottom: number) {
    yoga.setPositionType(yogaModule.POSITION_TYPE_ABSOLUTE);
    for (const edge of sides.keys()) yoga.setPosition(edge as Edge, 0);
    const header = children.find(isHeader)?.props;
    if (!header || header.hidden) return 0;
    if (header.translucent) return headerBottom;
    yoga.setPadding(EDGE_TOP, headerBottom);
    return 0;
  }

  /** Lays a header out as a bar at the top of its screen, with buttons on both sides. */
  function applyHeader(yoga: YogaNode, { props, children }: ViewNode, coveredTop: number) {
    if (props.hidden) yoga.setDisplay(yogaModule.DISPLAY_NONE);
    yoga.setPositionType(yogaModule.POSITION_TYPE_ABSOLUTE);
    for (const edge of [EDGE_TOP, EDGE_LEFT, EDGE_RIGHT]) yoga.setPosition(edge, 0);
    yoga.setHeight(headerHeight + coveredTop);
    yoga.setPadding(EDGE_TOP, coveredTop);
    yoga.setFlexDirection(yogaModule.FLEX_DIRECTION_ROW);
    yoga.setAlignItems(yogaModule.ALIGN_CENTER);
    const hasLeftButton = children.some((child) => child.props.type === 'left');
    yoga.setJustifyContent(hasLeftButton ? yogaModule.JUSTIFY_SPACE_BETWEEN : yogaModule.JUSTIFY_FLEX_END);
  }

  function applySafeArea(yoga: YogaNode, { edges: kept, mode }: Props, covered: Insets) {
    for (const [edge, side] of sides.entries()) {
      if ((kept as Record<string, string> | undefined)?.[side] === 'off') continue;
      if (mode === 'margin') yoga.setMargin(edge as Edge, covered[side]);
      else yoga.setPadding(edge as Edge, covered[side]);
    }
  }

  return (roots: ViewNode[], animated: Map<number, Props>, offsets: Map<number, Point>) => {
    /** Whether a safe area provider has moved, which changes the insets of its descendants: then lay out again. */
    let hasMoved = false;

    function place(node: ViewNode, { x, y }: Point) {
      if (!node.yoga) return;
      const { left, top, width, height } = node.yoga.getComputedLayout();
      const box = { x: x + left, y: y + top, width, height };
      if (isSafeAreaProvider(node) && JSON.stringify(node.box) !== JSON.stringify(box)) hasMoved = true;
      node.layout = { x: left, y: top, width, height };
      node.box = box;
      node.yoga = undefined;
      if (isText(node) || isInput(node) || isSwitch(node)) return;
      const offset = getOffset(offsets, node);
      for (const child of getChildrenToPlace(node)) place(child, { x: box.x - offset.x, y: box.y - offset.y });
      for (const child of node.children.filter(hasOwnWindow)) placeWindow(child);
    }

    /** Dialogs cover the whole screen, wherever they are in the tree; iOS sheets leave a gap at the top. */
    function placeWindow(node: ViewNode) {
      const y = isSheet(node) ? sheetTop : 0;
      const box = { x: 0, y, width: size.width, height: size.height - y };
      const yoga = build(node, animated, { covered: 0, insets: getInsets(box, screen) });
      yoga.calculateLayout(box.width, box.height, yogaModule.DIRECTION_LTR);
      place(node, box);
      yoga.freeRecursive();
    }

    for (const root of roots) placeWindow(root);
    if (hasMoved) for (const root of roots) placeWindow(root);
  };
}
