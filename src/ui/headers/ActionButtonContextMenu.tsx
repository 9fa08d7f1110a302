import { ActionIconMoreWithItems } from '@/ui/buttons/ActionIconMoreWithItems';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import type { HeaderButton } from './headerButtons';

interface ActionButtonContextMenuProps {
  buttons?: HeaderButton[];
  color?: string;
}

/** Overflow menu at the end of a page's header. */
export function ActionButtonContextMenu({ buttons = [], color }: ActionButtonContextMenuProps) {
  const theme = useThemeNative();
  if (buttons.length === 0) return null;

  const items = buttons.map(({ label, onTap, enabled, isLoading, isDestructive }) => ({
    label,
    isDestructive,
    onTap: () => onTap?.(),
    isDisabled: enabled === false,
    isLoading,
  }));
  return <ActionIconMoreWithItems items={items} color={color ?? theme.onSurface} />;
}
