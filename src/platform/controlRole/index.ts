import { type AccessibilityRole, Platform, type Role } from 'react-native';

/** What something is that can be pressed. */
export type ControlRole = Extract<Role, AccessibilityRole> | 'slider';

/** Of these, iPhones would not even say that they can be pressed. */
const rolesOnIos: Partial<Record<ControlRole, AccessibilityRole>> = {
  combobox: 'button',
  menuitem: 'button',
  slider: 'adjustable',
  tab: 'button',
};

/** The props that tell it to screen readers. Always the same one on iPhones, which keep what the other has said. */
export const getRoleProps = (role: ControlRole) =>
  Platform.OS === 'ios' ? { accessibilityRole: rolesOnIos[role] ?? (role as AccessibilityRole) } : { role };
