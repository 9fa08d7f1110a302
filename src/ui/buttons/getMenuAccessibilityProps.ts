import { Platform, type PressableProps } from 'react-native';
import type { MenuEntry } from './ActionIconMoreWithItems';

/**
 * Makes a long-press menu accessible: screen readers on phones list its entries as actions, and browsers open it with
 * the context menu key.
 */
export function getMenuAccessibilityProps(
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

/** Ignores right clicks, which open the browser's own menu. */
const openMenuByKeyboard = (openMenu: () => void) => (event: MouseEvent) => {
  if (event.button === RIGHT_BUTTON || event.defaultPrevented) return;
  event.preventDefault();
  openMenu();
};
