import { getChildrenInSight, getText, isDialog, isOverlay, isSwitch, isText, type ViewNode } from './ViewNode';

interface Place {
  node: ViewNode;
  canBePressed: boolean;
  /** Number of the dialog that contains the text; later ones are in front. */
  layer: number;
}

/** Accessible name of a view. */
export const getName = ({ props }: ViewNode) => props.accessibilityLabel;

const says = (node: ViewNode, text: string) =>
  getName(node) === text || node.props.placeholder === text || (isText(node) && getText(node) === text);

/** Finds the node to tap for a text: in the topmost dialog, and preferably pressable. */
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
