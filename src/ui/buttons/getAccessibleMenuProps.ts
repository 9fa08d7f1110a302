import { Platform, type PressableProps } from 'react-native';
import type { MenuEntry } from './ActionIconMoreWithItems';

/**
 * Opens the menu of a long press for people who can't press long: phones offer its entries by name to who listens, and
 * browsers open it by the key for menus.
 */
export function getAccessibleMenuProps(
  items: MenuEntry[],
  openMenu: () => void,
): Pick<PressableProps, 'accessibilityActions' | 'onAccessibilityAction'> {
  if (Platform.OS === 'web') return { onContextMenu: openMenuByKeyboard(openMenu) } as object;
  return {
    accessibilityActions: items.map(({ label }) => ({ name: label, label })),
    onAccessibilityAction: ({ nativeEvent }) => items.find(({ label }) => label === nativeEvent.actionName)?.onTap(),
  };
}

const RIGHT_BUTTON = 2;

/** A mouse gets the browser's own menu. */
const openMenuByKeyboard = (openMenu: () => void) => (event: MouseEvent) => {
  if (event.button === RIGHT_BUTTON || event.defaultPrevented) return;
  event.preventDefault();
  openMenu();
};
