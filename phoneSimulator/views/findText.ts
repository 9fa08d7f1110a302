import { getText, getVisibleChildren, isDialog, isOverlay, isSwitch, isText, type ViewNode } from './ViewNode';

interface TextMatch {
  node: ViewNode;
  canBePressed: boolean;
  /** Number of the dialog that contains the text; later ones are in front. */
  layer: number;
}

/** Accessible name of a view. */
export const getAccessibleName = ({ props }: ViewNode) => props.accessibilityLabel;

const hasText = (node: ViewNode, text: string) =>
  getAccessibleName(node) === text || node.props.placeholder === text || (isText(node) && getText(node) === text);

/** Finds the node to tap for a text: in the topmost dialog, and preferably pressable. */
export function findText(roots: ViewNode[], text: string): ViewNode | undefined {
  const places: TextMatch[] = [];
  let layers = 0;
  const search = (node: ViewNode, canBePressed: boolean, layer: number) => {
    const isPressable = canBePressed || isSwitch(node) || Boolean(node.props.onClick);
    const isAbove = isDialog(node) || isOverlay(node);
    if (isAbove) layers += 1;
    const ownLayer = isAbove ? layers : layer;
    if (hasText(node, text)) places.push({ node, canBePressed: isPressable, layer: ownLayer });
    for (const child of getVisibleChildren(node)) search(child, isPressable, ownLayer);
  };
  for (const root of roots) search(root, false, 0);
  const uppermost = places.filter(({ layer }) => layer === Math.max(...places.map((place) => place.layer)));
  return (uppermost.find(({ canBePressed }) => canBePressed) ?? uppermost[0])?.node;
}
