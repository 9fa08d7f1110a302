import { type AccessibilityRole, Platform, type Role } from 'react-native';

/** Accessibility role of a pressable element. */
export type ControlRole = Extract<Role, AccessibilityRole> | 'slider';

/** VoiceOver doesn't announce these roles as pressable, so replace them. */
const rolesOnIos: Partial<Record<ControlRole, AccessibilityRole>> = {
  combobox: 'button',
  menuitem: 'button',
  slider: 'adjustable',
  tab: 'button',
};

/**
 * Returns the accessibility props for a role. Always sets `accessibilityRole` on iOS, where React Native doesn't reset
 * the role if the other prop is used later.
 */
export const getRoleProps = (role: ControlRole) =>
  Platform.OS === 'ios' ? { accessibilityRole: rolesOnIos[role] ?? (role as AccessibilityRole) } : { role };
