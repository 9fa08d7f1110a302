import type { Props, ViewNode } from './ViewNode';

/** Merges props; null removes one. */
const mergeProps = (props: Props, changes: Props): Props =>
  Object.fromEntries(Object.entries({ ...props, ...changes }).filter(([, value]) => value !== null));

/** Returns the last role that was set. iOS keeps it when `role` or `accessibilityRole` is removed. */
const mergeRole = (before: string | undefined, changes: Props | null): string | undefined => {
  const { accessibilityRole, role = accessibilityRole } = { ...changes };
  return (role as string | null | undefined) ?? before;
};

const cloneViewNode = (node: ViewNode, props: Props, children: ViewNode[]): ViewNode => ({
  ...node,
  props: mergeProps(node.props, props),
  role: mergeRole(node.role, props),
  children: [...children],
});

/** The functions with which React creates and clones immutable nodes. */
export const fabricNodeFunctions = {
  createNode: (tag: number, view: string, _root: number, props: Props, handle: unknown): ViewNode => ({
    tag,
    view,
    handle,
    props: mergeProps({}, props),
    role: mergeRole(undefined, props),
    children: [],
  }),
  cloneNode: (node: ViewNode) => cloneViewNode(node, {}, node.children),
  cloneNodeWithNewChildren: (node: ViewNode, children: ViewNode[] = []) => cloneViewNode(node, {}, children),
  cloneNodeWithNewProps: (node: ViewNode, props: Props) => cloneViewNode(node, props, node.children),
  cloneNodeWithNewChildrenAndProps: (node: ViewNode, children: ViewNode[] | Props, props: Props = {}) =>
    Array.isArray(children) ? cloneViewNode(node, props, children) : cloneViewNode(node, children, []),
  createChildSet: () => [],
  appendChildToSet: (children: ViewNode[], child: ViewNode) => void children.push(child),
  appendChild(node: ViewNode, child: ViewNode) {
    node.children.push(child);
    return node;
  },
};
