import { getControlName, isControl } from './findControlsWithoutRole';
import { isOverflowing } from './findOverflowingTexts';
import {
  type Box,
  getBox,
  getVisibleChildren,
  hasOwnWindow,
  isHeader,
  isScreen,
  isScrollView,
  type ViewNode,
} from './ViewNode';

/** Finds floating buttons that are rendered after a list, because Tab would reach them only after all of its rows. */
export function findFloatingButtonsAfterLists(roots: ViewNode[]): string[] {
  const found: string[] = [];
  const search = (node: ViewNode, lists: Box[]) => {
    if (isControl(node) && lists.some((list) => !isOverflowing(getBox(node), list))) found.push(getControlName(node));
    if (isScrollView(node)) lists.push(getBox(node));
    // Skip buttons inside lists and headers.
    if (isScrollView(node) || isHeader(node)) return;
    const inSight = getVisibleChildren(node);
    // In source order, which is the tab order, not by z-index.
    for (const child of node.children.filter((each) => inSight.includes(each)))
      search(child, isScreen(child) || hasOwnWindow(child) ? [] : lists);
  };
  for (const root of roots) search(root, []);
  return found;
}
