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

/** What the app sets on a view; named here are those that the phone reads itself. */
export interface Props {
  [name: string]: unknown;
  accessibilityLabel?: string;
  accessible?: boolean;
  /** How far a view is scrolled at first. */
  contentOffset?: Point;
  fontSize?: number;
  lineHeight?: number;
  letterSpacing?: number;
  numberOfLines?: number;
  placeholder?: string;
  text?: string;
  title?: string;
}

/** A view as the app has committed it. A change comes as a new node with the same tag. */
export interface ViewNode {
  tag: number;
  view: string;
  /** By it the app knows the view again. */
  handle: unknown;
  props: Props;
  children: ViewNode[];
  /** What an iPhone takes it for: the role that it was given last. */
  role?: string;
  /** Since the last layout: the props with what animations have set, and the place on the screen. */
  look?: Props;
  box?: Box;
  /** The place within the view around it, however far that has scrolled. */
  layout?: Box;
  yoga?: YogaNode;
}

/** How far a view is scrolled. */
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
/** On iOS, what stands above all screens, such as a menu. */
export const isOverlay = ({ view }: ViewNode) => view === 'RNSFullWindowOverlay';
/** On iOS, the dialogs of the navigator. */
export const isSheet = ({ view }: ViewNode) => view === 'RNSModalScreen';
/** What is laid out by itself, and measured from its own corner. */
export const isWindow = (node: ViewNode) => isDialog(node) || isSheet(node);
export const isSafeAreaProvider = ({ view }: ViewNode) => view === 'RNCSafeAreaProvider';
export const isScroller = ({ view }: ViewNode) => /ScrollView$/.test(view);

export const getBox = ({ box }: ViewNode): Box => box ?? { x: 0, y: 0, width: 0, height: 0 };
export const getLook = ({ look, props }: ViewNode): Props => look ?? props;

/** Of the styles that say it, the closest one. */
export const getPadding = (props: Props, side: 'Top' | 'Right' | 'Bottom' | 'Left'): unknown =>
  props[`padding${side}`] ??
  props[side === 'Left' || side === 'Right' ? 'paddingHorizontal' : 'paddingVertical'] ??
  props.padding ??
  0;

export const getText = (node: ViewNode): string =>
  node.view === 'RCTRawText' ? String(node.props.text ?? '') : node.children.map(getText).join('');

const BACK_ARROW_WIDTH = 56;

/** What a header says between the buttons at its ends, unless the app draws something of its own there. */
export function getTitle({ props, children, box }: ViewNode) {
  // In the middle, or on Android at the left, where it fills the bar.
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

const isMaterialIcon = (text: string) => [...text].length === 1;

export interface Header {
  title: string;
  /** What the buttons at its right end say, nothing for an icon. */
  buttons: string[];
}

export function readHeader(header: ViewNode): Header {
  const right = header.children.filter(({ props }) => props.type === 'right');
  const texts = [...walkInSight(right)].filter(isText).map(getText);
  return { title: getTitle(header).text, buttons: texts.map((text) => (isMaterialIcon(text) ? '' : text)) };
}

/** A stack shows its last screen, tabs the open one. */
export const isOnTop = (node: ViewNode, parent: ViewNode): boolean =>
  node.props.activityState !== 0 && (parent.view !== 'RNSScreenStack' || node === parent.children.at(-1));

const getLayer = ({ props }: ViewNode) => Number(props.zIndex) || 0;

/** What a view shows of its children, the uppermost last. */
export const getChildrenInSight = (node: ViewNode): ViewNode[] =>
  isText(node)
    ? []
    : node.children
        .filter((child) => child.box && child.props.display !== 'none' && isOnTop(child, node))
        .sort((one, other) => getLayer(one) - getLayer(other));

export function* walkInSight(nodes: ViewNode[]): Generator<ViewNode> {
  for (const node of nodes) {
    yield node;
    yield* walkInSight(getChildrenInSight(node));
  }
}
