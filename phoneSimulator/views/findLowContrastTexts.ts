import { getContrast, MIN_TEXT_CONTRAST } from '../../src/ui/theme/contrast';
import {
  getAnimatedProps,
  getBox,
  getVisibleChildren,
  hasOwnWindow,
  isText,
  type Props,
  type ViewNode,
} from './ViewNode';

/** RGB channels of the background; undefined behind an image. */
type BackgroundColor = number[] | undefined;

const WHITE = [255, 255, 255];
const BLACK = 0xff000000;

/** Blends a colour, which React Native passes as an ARGB integer, with the background. */
function blendColor(color: unknown, background: BackgroundColor, opacity = 1): BackgroundColor {
  if (typeof color !== 'number') return background;
  const alpha = (((color >>> 24) & 255) / 255) * opacity;
  const channels = [16, 8, 0].map((shift) => (color >> shift) & 255);
  if (alpha === 1) return channels;
  return background?.map((below, index) => (channels[index] ?? 0) * alpha + below * (1 - alpha));
}

const toHex = (background: number[]) =>
  `#${background.map((channel) => Math.round(channel).toString(16).padStart(2, '0')).join('')}`;

const isImageOrGradient = ({ view }: ViewNode) => /Image|Gradient/.test(view);

const isDisabled = ({ props }: ViewNode) =>
  Boolean(
    props.disabled ||
      props.enabled === false ||
      props.editable === false ||
      (props.accessibilityState as Props | undefined)?.disabled,
  );

/** Whether a sibling is disabled, as with the label next to a disabled switch. */
const hasDisabledChild = ({ children }: ViewNode) =>
  children.some((child) => isDisabled(child) || child.children.some(isDisabled));

const isTranslucent = (color: unknown) => typeof color === 'number' && color >>> 24 < 255;

/** Returns the background for the following siblings: a child that fills its parent is behind them. */
function getBackgroundBehindNextSibling(
  background: BackgroundColor,
  child: ViewNode,
  parent: ViewNode,
): BackgroundColor {
  const [inner, outer] = [getBox(child), getBox(parent)];
  if (inner.width < outer.width || inner.height < outer.height || isText(child)) return background;
  if (isImageOrGradient(child) || child.children.some(isImageOrGradient)) return undefined;
  return blendColor(getAnimatedProps(child).backgroundColor, background);
}

/**
 * Finds texts with low contrast, with both colours. Ignores disabled elements, and texts on images, whose background is
 * unknown.
 */
export function findLowContrastTexts(roots: ViewNode[]): string[] {
  const found: string[] = [];

  function judge(node: ViewNode, color: unknown, background: number[], opacity: number) {
    if (node.view === 'RCTRawText') {
      const text = String(node.props.text ?? '');
      const colors = [blendColor(color, background, opacity) ?? background, background].map(toHex) as [string, string];
      // Skip icons and initials, which have one character.
      if (text.length > 1 && getContrast(...colors) < MIN_TEXT_CONTRAST) found.push(`${text} (${colors.join(' on ')})`);
    }
    for (const child of node.children) judge(child, child.props.color ?? color, background, opacity);
  }

  function search(node: ViewNode, parentBackground: BackgroundColor, opacityAround: number, isOff: boolean) {
    const currentProps = getAnimatedProps(node);
    const opacity = opacityAround * (typeof currentProps.opacity === 'number' ? currentProps.opacity : 1);
    if (opacity === 0 || isDisabled(node) || (isText(node) && isOff && isTranslucent(currentProps.color))) return;
    let background = isImageOrGradient(node) ? undefined : blendColor(currentProps.backgroundColor, parentBackground);
    if (isText(node) && background) judge(node, currentProps.color ?? BLACK, background, opacity);
    for (const child of getVisibleChildren(node)) {
      search(child, hasOwnWindow(child) ? WHITE : background, opacity, isOff || hasDisabledChild(node));
      background = getBackgroundBehindNextSibling(background, child, node);
    }
  }

  for (const root of roots) search(root, WHITE, 1, false);
  return found;
}
