import type { ViewNode } from './ViewNode';

/** Returns the view with a tag, preceded by its ancestors from the root. */
export function findNodeWithAncestors(roots: ViewNode[], tag: number): ViewNode[] {
  for (const node of roots) {
    if (node.tag === tag) return [node];
    const path = findNodeWithAncestors(node.children, tag);
    if (path.length > 0) return [node, ...path];
  }
  return [];
}
