import { sticksOut } from './findMisplacedTexts';
import { isControl, nameControl } from './findSilentControls';
import {
  type Box,
  getBox,
  getChildrenInSight,
  isHeader,
  isScreen,
  isScroller,
  isWindow,
  type ViewNode,
} from './ViewNode';

/** Finds floating buttons that are rendered after a list, because Tab would reach them only after all of its rows. */
export function findLateButtons(roots: ViewNode[]): string[] {
  const found: string[] = [];
  const search = (node: ViewNode, lists: Box[]) => {
    if (isControl(node) && lists.some((list) => !sticksOut(getBox(node), list))) found.push(nameControl(node));
    if (isScroller(node)) lists.push(getBox(node));
    // Skip buttons inside lists and headers.
    if (isScroller(node) || isHeader(node)) return;
    const inSight = getChildrenInSight(node);
    // In source order, which is the tab order, not by z-index.
    for (const child of node.children.filter((each) => inSight.includes(each)))
      search(child, isScreen(child) || isWindow(child) ? [] : lists);
  };
  for (const root of roots) search(root, []);
  return found;
}
