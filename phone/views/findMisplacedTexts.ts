import { fitText, isTitleCut, measureText } from './measureText';
import {
  type Box,
  getBox,
  getChildrenInSight,
  getLook,
  getText,
  getTitle,
  isHeader,
  isScroller,
  isText,
  isWindow,
  type ViewNode,
  walkInSight,
} from './ViewNode';

/** Sizes are rounded to the phone's pixels. */
const TOLERANCE = 1;

export const sticksOut = (inner: Box, outer: Box) =>
  inner.x < outer.x - TOLERANCE ||
  inner.y < outer.y - TOLERANCE ||
  inner.x + inner.width > outer.x + outer.width + TOLERANCE ||
  inner.y + inner.height > outer.y + outer.height + TOLERANCE;

/**
 * Texts that need more room than they have, or that stick out of the views around them. A text that ends in "…" is in
 * its place: it was given a number of lines.
 */
export function findMisplacedTexts(roots: ViewNode[], fontScale: number): string[] {
  const found: string[] = [];
  const search = (node: ViewNode, around: Box[]) => {
    const box = getBox(node);
    const isMoved = Boolean(getLook(node).transform);
    if (isText(node) && getText(node).length > 1) {
      const isSqueezed = measureText(node, box.width, fontScale).height > box.height + TOLERANCE;
      if (isSqueezed || (!isMoved && around.some((outer) => sticksOut(box, outer)))) found.push(getText(node));
    }
    // What scrolls, or moves along with it, has all the room that it needs.
    const inner = isScroller(node) || isMoved ? [] : [...around, box];
    for (const child of getChildrenInSight(node)) search(child, isWindow(child) ? [] : inner);
  };
  for (const root of roots) search(root, []);
  return found;
}

/** Texts that lose their end, as "…" or without it: fine for what people wrote, not for a word of the app. */
export const findCutTexts = (roots: ViewNode[], fontScale: number): string[] =>
  [...walkInSight(roots)].flatMap((node) => {
    if (isHeader(node)) return getTitle(node).text && isTitleCut(node) ? [getTitle(node).text] : [];
    const isSeen = getLook(node).opacity !== 0;
    return isSeen && isText(node) && getText(node).length > 1 && fitText(node, fontScale).isCut ? [getText(node)] : [];
  });
