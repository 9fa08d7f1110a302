import { useRef } from 'react';
import { useIntl } from 'react-intl';
import type { View } from 'react-native';
import { showMenu } from '@/platform/dialogs';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { ActionIconAndroid, type ActionIconProps } from './ActionIconAndroid';

export interface MoreItem {
  label: string;
  onTap: () => void;
  isDestructive?: boolean;
  isDisabled?: boolean;
}

interface ActionIconMoreProps extends Omit<Partial<ActionIconProps>, 'onTap' | 'href' | 'ref'> {
  items: MoreItem[];
  /** The row that the menu is of, as several may have one. */
  rowLabel?: string;
}

/** Opens a menu of further actions. */
export function ActionIconMoreWithItems({ items, rowLabel, ...props }: ActionIconMoreProps) {
  const intl = useIntl();
  const theme = useThemeNative();
  const icon = useRef<View>(null);

  const openMenu = async () => {
    if (!icon.current) return;
    const index = await showMenu({ anchor: icon.current, items });
    if (index !== undefined) items[index]?.onTap();
  };

  return (
    <ActionIconAndroid
      color={theme.onSurfaceVariant}
      label={[intl.formatMessage({ defaultMessage: 'More' }), rowLabel].filter(Boolean).join(', ')}
      iconNameAndroid="more-vert"
      {...props}
      ref={icon}
      onTap={openMenu}
    />
  );
}
