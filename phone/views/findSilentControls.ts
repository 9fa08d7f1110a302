import { getName } from './findText';
import { getText, isInput, type ViewNode, walkInSight } from './ViewNode';

/** By these an iPhone says that something can be pressed: React Native has a trait for each, or a word of its own. */
const spokenRoles = ['button', 'link', 'switch', 'adjustable', 'checkbox', 'radio'];

/** Fields of the system say by themselves what they are. */
export const isControl = (node: ViewNode) => Boolean(node.props.accessible && node.props.onClick && !isInput(node));
export const nameControl = (node: ViewNode) => getName(node) ?? getText(node);

/** What can be pressed without saying so to somebody who listens, on an iPhone. */
export const findSilentControls = (roots: ViewNode[]): string[] =>
  [...walkInSight(roots)].filter((node) => isControl(node) && !spokenRoles.includes(node.role ?? '')).map(nameControl);
