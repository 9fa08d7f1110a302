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

/** Buttons that float over a list and are drawn after it: the tab key of a browser would go through all of it first. */
export function findLateButtons(roots: ViewNode[]): string[] {
  const found: string[] = [];
  const search = (node: ViewNode, lists: Box[]) => {
    if (isControl(node) && lists.some((list) => !sticksOut(getBox(node), list))) found.push(nameControl(node));
    if (isScroller(node)) lists.push(getBox(node));
    // What is in a list or a header goes with it.
    if (isScroller(node) || isHeader(node)) return;
    const inSight = getChildrenInSight(node);
    // In the order of the app's code, whatever lies above.
    for (const child of node.children.filter((each) => inSight.includes(each)))
      search(child, isScreen(child) || isWindow(child) ? [] : lists);
  };
  for (const root of roots) search(root, []);
  return found;
}
