import type { Props, ViewNode } from './ViewNode';

/** Merges props; null removes one. */
const change = (props: Props, changes: Props): Props =>
  Object.fromEntries(Object.entries({ ...props, ...changes }).filter(([, value]) => value !== null));

/** Returns the last role that was set. iOS keeps it when `role` or `accessibilityRole` is removed. */
const changeRole = (before: string | undefined, changes: Props | null): string | undefined => {
  const { accessibilityRole, role = accessibilityRole } = { ...changes };
  return (role as string | null | undefined) ?? before;
};

const copy = (node: ViewNode, props: Props, children: ViewNode[]): ViewNode => ({
  ...node,
  props: change(node.props, props),
  role: changeRole(node.role, props),
  children: [...children],
});

/** The functions with which React creates and clones immutable nodes. */
export const nodes = {
  createNode: (tag: number, view: string, _root: number, props: Props, handle: unknown): ViewNode => ({
    tag,
    view,
    handle,
    props: change({}, props),
    role: changeRole(undefined, props),
    children: [],
  }),
  cloneNode: (node: ViewNode) => copy(node, {}, node.children),
  cloneNodeWithNewChildren: (node: ViewNode, children: ViewNode[] = []) => copy(node, {}, children),
  cloneNodeWithNewProps: (node: ViewNode, props: Props) => copy(node, props, node.children),
  cloneNodeWithNewChildrenAndProps: (node: ViewNode, children: ViewNode[] | Props, props: Props = {}) =>
    Array.isArray(children) ? copy(node, props, children) : copy(node, children, []),
  createChildSet: () => [],
  appendChildToSet: (children: ViewNode[], child: ViewNode) => void children.push(child),
  appendChild(node: ViewNode, child: ViewNode) {
    node.children.push(child);
    return node;
  },
};
