import { useRef } from 'react';
import { useIntl } from 'react-intl';
import type { View } from 'react-native';
import { showMenu } from '@/platform/dialogs';
import { useFocusNearestOnRemoval } from '@/platform/keyboardFocus';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { ActionIconAndroid, type ActionIconProps } from './ActionIconAndroid';

export interface MenuEntry {
  label: string;
  onTap: () => void;
  isDestructive?: boolean;
  isDisabled?: boolean;
  /** Whether the entry's action is running: shows a spinner instead of the "More" button's icon, and disables it. */
  isLoading?: boolean;
}

interface ActionIconMoreProps extends Omit<Partial<ActionIconProps>, 'isLoading' | 'onTap' | 'href' | 'ref'> {
  items: MenuEntry[];
}

/** "More" button that opens a menu. */
export function ActionIconMoreWithItems({ items, ...props }: ActionIconMoreProps) {
  const intl = useIntl();
  const theme = useThemeNative();
  const icon = useRef<View>(null);

  const rememberUse = useFocusNearestOnRemoval(icon);

  const openMenu = async () => {
    if (!icon.current) return;
    rememberUse();
    const index = await showMenu({ anchor: icon.current, items });
    if (index !== undefined) items[index]?.onTap();
  };

  return (
    <ActionIconAndroid
      color={theme.onSurfaceVariant}
      label={intl.formatMessage({ defaultMessage: 'More' })}
      iconNameAndroid="more-vert"
      {...props}
      ref={icon}
      isLoading={items.some(({ isLoading }) => isLoading)}
      onTap={openMenu}
    />
  );
}
