import type { ViewNode } from './ViewNode';

/** A view with all that are around it, from the outermost on. */
export function findPath(roots: ViewNode[], tag: number): ViewNode[] {
  for (const node of roots) {
    if (node.tag === tag) return [node];
    const path = findPath(node.children, tag);
    if (path.length > 0) return [node, ...path];
  }
  return [];
}
