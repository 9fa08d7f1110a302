import { isTitleTruncated, measureText, shrinkTextToFit } from './measureText';
import {
  type Box,
  getAnimatedProps,
  getBox,
  getText,
  getTitle,
  getVisibleChildren,
  hasOwnWindow,
  isHeader,
  isScrollView,
  isText,
  type ViewNode,
  walkVisibleNodes,
} from './ViewNode';
import type { Screen } from './yogaLayout';

/** Tolerance for rounding to physical pixels. */
const TOLERANCE = 1;

export const isOverflowing = (inner: Box, outer: Box) =>
  inner.x < outer.x - TOLERANCE ||
  inner.y < outer.y - TOLERANCE ||
  inner.x + inner.width > outer.x + outer.width + TOLERANCE ||
  inner.y + inner.height > outer.y + outer.height + TOLERANCE;

/**
 * Finds texts that overflow their own box or an ancestor. Truncated texts are allowed, since they have a maximum number
 * of lines.
 */
export function findOverflowingTexts(roots: ViewNode[], fontScale: number): string[] {
  const found: string[] = [];
  const search = (node: ViewNode, around: Box[]) => {
    const box = getBox(node);
    const isMoved = Boolean(getAnimatedProps(node).transform);
    if (isText(node) && getText(node).length > 1) {
      const isSqueezed = box.width === 0 || measureText(node, box.width, fontScale).height > box.height + TOLERANCE;
      if (isSqueezed || (!isMoved && around.some((outer) => isOverflowing(box, outer)))) found.push(getText(node));
    }
    // Scrolled and transformed views may exceed their ancestors.
    const inner = isScrollView(node) || isMoved ? [] : [...around, box];
    for (const child of getVisibleChildren(node)) search(child, hasOwnWindow(child) ? [] : inner);
  };
  for (const root of roots) search(root, []);
  return found;
}

/** Finds truncated texts of the app. User content may be truncated. */
export const findTruncatedTexts = (roots: ViewNode[], { fontScale, titleScale }: Screen): string[] =>
  [...walkVisibleNodes(roots)].flatMap((node) => {
    if (isHeader(node)) return getTitle(node).text && isTitleTruncated(node, titleScale) ? [getTitle(node).text] : [];
    const isSeen = getAnimatedProps(node).opacity !== 0;
    return isSeen && isText(node) && getText(node).length > 1 && shrinkTextToFit(node, fontScale).isCut
      ? [getText(node)]
      : [];
  });
