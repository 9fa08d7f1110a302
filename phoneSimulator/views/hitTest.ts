import { getAnimatedProps, getBox, getVisibleChildren, type Point, type ViewNode } from './ViewNode';

/** Hit test: returns the topmost view at a point on the screen. */
export function hitTest(nodes: ViewNode[], point: Point): ViewNode | undefined {
  for (const node of [...nodes].reverse()) {
    const { pointerEvents } = getAnimatedProps(node);
    if (pointerEvents === 'none') continue;
    const inner = hitTest(getVisibleChildren(node), point);
    if (inner) return inner;
    if (pointerEvents !== 'box-none' && containsPoint(node, point)) return node;
  }
  return undefined;
}

function containsPoint(node: ViewNode, point: Point) {
  const { x, y, width, height } = getBox(node);
  return point.x >= x && point.x < x + width && point.y >= y && point.y < y + height;
}
