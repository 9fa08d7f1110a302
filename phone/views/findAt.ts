import { getBox, getChildrenInSight, getLook, type Point, type ViewNode } from './ViewNode';

/** Hit test: returns the topmost view at a point on the screen. */
export function findAt(nodes: ViewNode[], point: Point): ViewNode | undefined {
  for (const node of [...nodes].reverse()) {
    const { pointerEvents } = getLook(node);
    if (pointerEvents === 'none') continue;
    const inner = findAt(getChildrenInSight(node), point);
    if (inner) return inner;
    if (pointerEvents !== 'box-none' && isAt(node, point)) return node;
  }
  return undefined;
}

function isAt(node: ViewNode, point: Point) {
  const { x, y, width, height } = getBox(node);
  return point.x >= x && point.x < x + width && point.y >= y && point.y < y + height;
}
