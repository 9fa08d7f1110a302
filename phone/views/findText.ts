import { getChildrenInSight, getText, isDialog, isOverlay, isSwitch, isText, type ViewNode } from './ViewNode';

interface Place {
  node: ViewNode;
  canBePressed: boolean;
  /** Dialogs lie above what was there before. */
  layer: number;
}

/** How screen readers call a view. */
export const getName = ({ props }: ViewNode) => props.accessibilityLabel;

const says = (node: ViewNode, text: string) =>
  getName(node) === text || node.props.placeholder === text || (isText(node) && getText(node) === text);

/** Where a person would put the finger to get at this text: in the uppermost layer, on what can be pressed if anything. */
export function findText(roots: ViewNode[], text: string): ViewNode | undefined {
  const places: Place[] = [];
  let layers = 0;
  const search = (node: ViewNode, canBePressed: boolean, layer: number) => {
    const isPressable = canBePressed || isSwitch(node) || Boolean(node.props.onClick);
    const isAbove = isDialog(node) || isOverlay(node);
    if (isAbove) layers += 1;
    const ownLayer = isAbove ? layers : layer;
    if (says(node, text)) places.push({ node, canBePressed: isPressable, layer: ownLayer });
    for (const child of getChildrenInSight(node)) search(child, isPressable, ownLayer);
  };
  for (const root of roots) search(root, false, 0);
  const uppermost = places.filter(({ layer }) => layer === Math.max(...places.map((place) => place.layer)));
  return (uppermost.find(({ canBePressed }) => canBePressed) ?? uppermost[0])?.node;
}
