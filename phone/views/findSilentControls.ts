import { getName } from './findText';
import { getText, isInput, type ViewNode, walkInSight } from './ViewNode';

/** Roles that VoiceOver announces as pressable. React Native maps them to a trait or adds a word. */
const spokenRoles = ['button', 'link', 'switch', 'adjustable', 'checkbox', 'radio'];

/** Whether a view is a custom control: native text fields announce themselves. */
export const isControl = (node: ViewNode) => Boolean(node.props.accessible && node.props.onClick && !isInput(node));
export const nameControl = (node: ViewNode) => getName(node) ?? getText(node);

/** Finds controls that VoiceOver doesn't announce as pressable. */
export const findSilentControls = (roots: ViewNode[]): string[] =>
  [...walkInSight(roots)].filter((node) => isControl(node) && !spokenRoles.includes(node.role ?? '')).map(nameControl);
