import type { Node as YogaNode } from 'yoga-layout/load';

export interface Size {
  width: number;
  height: number;
}

export interface Point {
  x: number;
  y: number;
}

export interface Box extends Point, Size {}

export interface Insets {
  top: number;
  right: number;
  bottom: number;
  left: number;
}

/** Props of a native view. Listed are those that the simulator reads. */
export interface Props {
  [name: string]: unknown;
  accessibilityLabel?: string;
  accessible?: boolean;
  /** Initial scroll offset. */
  contentOffset?: Point;
  fontSize?: number;
  lineHeight?: number;
  letterSpacing?: number;
  numberOfLines?: number;
  placeholder?: string;
  text?: string;
  title?: string;
}

/** A committed view. Updates create a new node with the same tag. */
export interface ViewNode {
  tag: number;
  view: string;
  /** Identifies the view in events to React. */
  handle: unknown;
  props: Props;
  children: ViewNode[];
  /** Role for VoiceOver: the one that was set last. */
  role?: string;
  /** Set by the last layout: props including animated values, and the position on the screen. */
  currentProps?: Props;
  box?: Box;
  /** Position relative to the parent, regardless of its scroll offset. */
  layout?: Box;
  yoga?: YogaNode;
}

/** Returns the scroll offset of a view. */
export const getOffset = (offsets: Map<number, Point>, { tag, props }: ViewNode): Point =>
  offsets.get(tag) ?? props.contentOffset ?? { x: 0, y: 0 };

export const isText = ({ view }: ViewNode) => view === 'RCTText';
export const isInput = ({ view }: ViewNode) => /TextInput/.test(view);
export const isMultiline = ({ view, props }: ViewNode) => view.includes('Multiline') || props.multiline === true;
export const isSwitch = ({ view }: ViewNode) => /Switch$/.test(view);
export const isSlider = ({ view }: ViewNode) => view === 'RNCSlider';
export const isScreen = ({ view }: ViewNode) => view === 'RNSScreen' || view === 'RNSModalScreen';
export const isHeader = ({ view }: ViewNode) => view === 'RNSScreenStackHeaderConfig';
export const isDialog = ({ view }: ViewNode) => /ModalHostView$/.test(view);
/** An iOS view above all screens, such as a menu. */
export const isOverlay = ({ view }: ViewNode) => view === 'RNSFullWindowOverlay';
/** A modal screen of the navigator on iOS. */
export const isSheet = ({ view }: ViewNode) => view === 'RNSModalScreen';
/** Whether a view has its own window, with separate layout and coordinates. */
export const hasOwnWindow = (node: ViewNode) => isDialog(node) || isSheet(node);
export const isSafeAreaProvider = ({ view }: ViewNode) => view === 'RNCSafeAreaProvider';
export const isScrollView = ({ view }: ViewNode) => /ScrollView$/.test(view);

export const getBox = ({ box }: ViewNode): Box => box ?? { x: 0, y: 0, width: 0, height: 0 };
export const getAnimatedProps = ({ currentProps, props }: ViewNode): Props => currentProps ?? props;

/** Returns the padding of a side, from the most specific style that sets it. */
export const getPadding = (props: Props, side: 'Top' | 'Right' | 'Bottom' | 'Left'): unknown =>
  props[`padding${side}`] ??
  props[side === 'Left' || side === 'Right' ? 'paddingHorizontal' : 'paddingVertical'] ??
  props.padding ??
  0;

export const getText = (node: ViewNode): string =>
  node.view === 'RCTRawText' ? String(node.props.text ?? '') : node.children.map(getText).join('');

const BACK_ARROW_WIDTH = 56;

/**
 * Returns the title of a header with its position between the buttons. The text is empty if the app renders a custom
 * title.
 */
export function getTitle({ props, children, box }: ViewNode) {
  // Custom titles are in the centre, or on Android a stretched view on the left.
  const isDrawn = children.some(({ props: { type, flex } }) => type === 'center' || (type === 'left' && flex === 1));
  const getWidth = (side: string) => children.find((child) => child.props.type === side)?.box?.width;
  const left = getWidth('left') ?? (props.hideBackButton ? 16 : BACK_ARROW_WIDTH);
  return {
    text: isDrawn ? '' : (props.title ?? ''),
    fontSize: Number(props.titleFontSize) || 20,
    left,
    width: (box?.width ?? 0) - left - (getWidth('right') ?? 16),
  };
}

const isSingleCharacter = (text: string) => [...text].length === 1;

export interface Header {
  title: string;
  /** Texts of the buttons on the right; an empty string for icons. */
  buttons: string[];
}

export function readHeader(header: ViewNode): Header {
  const right = header.children.filter(({ props }) => props.type === 'right');
  const texts = [...walkVisibleNodes(right)].filter(isText).map(getText);
  return { title: getTitle(header).text, buttons: texts.map((text) => (isSingleCharacter(text) ? '' : text)) };
}

/** Whether a screen is visible: the last one of a stack, or the selected tab. */
export const isTopScreen = (node: ViewNode, parent: ViewNode): boolean =>
  node.props.activityState !== 0 && (parent.view !== 'RNSScreenStack' || node === parent.children.at(-1));

const getZIndex = ({ props }: ViewNode) => Number(props.zIndex) || 0;

/** Returns the visible children, the topmost last. */
export const getVisibleChildren = (node: ViewNode): ViewNode[] =>
  isText(node)
    ? []
    : node.children
        .filter((child) => child.box && child.props.display !== 'none' && isTopScreen(child, node))
        .sort((one, other) => getZIndex(one) - getZIndex(other));

export function* walkVisibleNodes(nodes: ViewNode[]): Generator<ViewNode> {
  for (const node of nodes) {
    yield node;
    yield* walkVisibleNodes(getVisibleChildren(node));
  }
}
