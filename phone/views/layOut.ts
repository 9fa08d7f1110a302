import { type Edge, loadYoga, type Node as YogaNode } from 'yoga-layout/load';
import { getTextStyle, measureText } from './measureText';
import {
  type Insets,
  isDialog,
  isHeader,
  isInput,
  isScreen,
  isScroller,
  isSwitch,
  isText,
  type Point,
  type Props,
  type Size,
  type ViewNode,
} from './ViewNode';

export interface Screen {
  size: Size;
  insets: Insets;
  /** How much larger than usual the owner wants texts. */
  fontScale: number;
  headerHeight: number;
}

const sides = ['left', 'top', 'right', 'bottom'] as const;

/** React Native's names in the order of Yoga's numbers. */
const choices = {
  FlexDirection: ['column', 'column-reverse', 'row', 'row-reverse'],
  JustifyContent: ['flex-start', 'center', 'flex-end', 'space-between', 'space-around', 'space-evenly'],
  FlexWrap: ['nowrap', 'wrap', 'wrap-reverse'],
  PositionType: ['static', 'relative', 'absolute'],
  Display: ['flex', 'none', 'contents'],
  Overflow: ['visible', 'hidden', 'scroll'],
};
const alignments = ['auto', 'flex-start', 'center', 'flex-end', 'stretch', 'baseline', 'space-between', 'space-around'];
const alignedParts = ['AlignItems', 'AlignSelf', 'AlignContent'] as const;
const edges = ['Left', 'Top', 'Right', 'Bottom', 'Start', 'End', 'Horizontal', 'Vertical', ''];
const gaps = ['columnGap', 'rowGap', 'gap'];
const measures = [
  ...['Width', 'Height', 'MinWidth', 'MinHeight', 'MaxWidth', 'MaxHeight'],
  ...['FlexBasis', 'Flex', 'FlexGrow', 'FlexShrink'],
] as const;

const getProp = (props: Props, setting: string) =>
  props[setting === 'PositionType' ? 'position' : setting.charAt(0).toLowerCase() + setting.slice(1)];

function applyStyle(yoga: YogaNode, props: Props) {
  const set = (setting: string, ...values: unknown[]) =>
    (yoga as unknown as Record<string, (...values: unknown[]) => void>)[`set${setting}`]?.(...values);
  const setChoice = (setting: string, names: string[]) => {
    const index = names.indexOf(getProp(props, setting) as string);
    if (index >= 0) set(setting, index);
  };

  for (const [setting, names] of Object.entries(choices)) setChoice(setting, names);
  for (const setting of alignedParts) setChoice(setting, alignments);
  for (const setting of measures) if (getProp(props, setting) != null) set(setting, getProp(props, setting));
  if (props.aspectRatio != null) yoga.setAspectRatio(Number(props.aspectRatio));
  edges.forEach((edge, index) => {
    const setEdge = (setting: string, value: unknown) => {
      if (typeof value === 'number' || typeof value === 'string') set(setting, index, value);
    };
    setEdge('Margin', props[`margin${edge}`]);
    setEdge('Padding', props[`padding${edge}`]);
    setEdge('Border', props[`border${edge}Width`]);
    if (edge) setEdge('Position', props[edge.toLowerCase()]);
  });
  gaps.forEach((gap, index) => {
    if (props[gap] != null) set('Gap', index, props[gap]);
  });
}

/** Lays out as phones do, with Yoga: each view then has its `box` on the screen. */
export async function createLayOut({ size, insets, fontScale, headerHeight }: Screen) {
  const yogaModule = await loadYoga();
  const { EDGE_TOP, EDGE_LEFT, EDGE_RIGHT } = yogaModule;

  /** `covered` is how far a translucent header reaches over the content: what scrolls there begins below it. */
  function build(node: ViewNode, animated: Map<number, Props>, covered = 0): YogaNode {
    const yoga = yogaModule.Node.create();
    const look = { ...node.props, ...animated.get(node.tag) };
    node.yoga = yoga;
    node.look = look;
    applyStyle(yoga, look);
    if (isText(node)) {
      yoga.setMeasureFunc((width) => measureText(node, width || Number.MAX_SAFE_INTEGER, fontScale));
      return yoga;
    }
    if (isInput(node)) {
      yoga.setMeasureFunc((width) => ({ width, height: getTextStyle(node).fontSize * 1.4 * fontScale }));
      return yoga;
    }
    if (isSwitch(node)) {
      yoga.setMeasureFunc(() => ({ width: 51, height: 31 }));
      return yoga;
    }
    if (isHeader(node)) applyHeader(yoga, node);
    if (isScroller(node)) {
      yoga.setOverflow(yogaModule.OVERFLOW_SCROLL);
      if (covered && look.contentInsetAdjustmentBehavior === 'automatic') yoga.setPadding(EDGE_TOP, covered);
    }
    const isRoot = isScreen(node) || isDialog(node);
    const coveredInside = isRoot ? fillScreen(yoga, node) : isScroller(node) ? 0 : covered;
    if (node.view === 'RNCSafeAreaView') applySafeArea(yoga, node.props);
    for (const [index, child] of node.children.entries())
      yoga.insertChild(build(child, animated, coveredInside), index);
    return yoga;
  }

  function fillScreen(yoga: YogaNode, { children }: ViewNode) {
    yoga.setPositionType(yogaModule.POSITION_TYPE_ABSOLUTE);
    for (const edge of sides.keys()) yoga.setPosition(edge as Edge, 0);
    const header = children.find(isHeader)?.props;
    if (!header || header.hidden) return 0;
    if (header.translucent) return headerHeight + insets.top;
    yoga.setPadding(EDGE_TOP, headerHeight + insets.top);
    return 0;
  }

  /** A bar at the top of its screen, with buttons at its ends. */
  function applyHeader(yoga: YogaNode, { props, children }: ViewNode) {
    if (props.hidden) yoga.setDisplay(yogaModule.DISPLAY_NONE);
    yoga.setPositionType(yogaModule.POSITION_TYPE_ABSOLUTE);
    for (const edge of [EDGE_TOP, EDGE_LEFT, EDGE_RIGHT]) yoga.setPosition(edge, 0);
    yoga.setHeight(headerHeight + insets.top);
    yoga.setPadding(EDGE_TOP, insets.top);
    yoga.setFlexDirection(yogaModule.FLEX_DIRECTION_ROW);
    yoga.setAlignItems(yogaModule.ALIGN_CENTER);
    const hasLeftButton = children.some((child) => child.props.type === 'left');
    yoga.setJustifyContent(hasLeftButton ? yogaModule.JUSTIFY_SPACE_BETWEEN : yogaModule.JUSTIFY_FLEX_END);
  }

  function applySafeArea(yoga: YogaNode, { edges: kept, mode }: Props) {
    for (const [edge, side] of sides.entries()) {
      if ((kept as Record<string, string> | undefined)?.[side] === 'off') continue;
      if (mode === 'margin') yoga.setMargin(edge as Edge, insets[side]);
      else yoga.setPadding(edge as Edge, insets[side]);
    }
  }

  function place(node: ViewNode, { x, y }: Point, offsets: Map<number, Point>) {
    if (!node.yoga) return;
    const { left, top, width, height } = node.yoga.getComputedLayout();
    node.layout = { x: left, y: top, width, height };
    node.box = { x: x + left, y: y + top, width, height };
    if (node.yoga.getChildCount() === 0) return;
    const offset = offsets.get(node.tag) ?? { x: 0, y: 0 };
    const start = { x: node.box.x - offset.x, y: node.box.y - offset.y };
    for (const child of node.children) place(child, start, offsets);
  }

  return (roots: ViewNode[], animated: Map<number, Props>, offsets: Map<number, Point>) => {
    const screen = yogaModule.Node.create();
    for (const [index, root] of roots.entries()) {
      const yoga = build(root, animated);
      yoga.setFlexGrow(1);
      screen.insertChild(yoga, index);
    }
    screen.calculateLayout(size.width, size.height, yogaModule.DIRECTION_LTR);
    for (const root of roots) place(root, { x: 0, y: 0 }, offsets);
    screen.freeRecursive();
  };
}
