import { getAccessibleName } from './findText';
import { getText, isInput, type ViewNode, walkVisibleNodes } from './ViewNode';

/** Roles that VoiceOver announces as pressable. React Native maps them to a trait or adds a word. */
const pressableRoles = ['button', 'link', 'switch', 'adjustable', 'checkbox', 'radio'];

/** Whether a view is a custom control: native text fields announce themselves. */
export const isControl = (node: ViewNode) => Boolean(node.props.accessible && node.props.onClick && !isInput(node));
export const getControlName = (node: ViewNode) => getAccessibleName(node) ?? getText(node);

/** Finds controls that VoiceOver doesn't announce as pressable. */
export const findControlsWithoutRole = (roots: ViewNode[]): string[] =>
  [...walkVisibleNodes(roots)]
    .filter((node) => isControl(node) && !pressableRoles.includes(node.role ?? ''))
    .map(getControlName);
