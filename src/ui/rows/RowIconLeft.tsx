import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ACTION_ICON_COLORFUL_SIZE_ANDROID, ACTION_ICON_SIZE_ANDROID } from '@/ui/buttons/actionIconSizes';
import { MaterialIcon, type MaterialIconName } from '@/ui/images/MaterialIcon';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { useIsIndented } from './IsIndentedContext';

export interface RowIconLeftProps {
  iconLeftNameAndroid?: MaterialIconName;
  /** Replaces the icon of `iconLeftNameAndroid`. */
  renderIconLeft?: (icon: { color: string; size: number }) => ReactNode;
  iconLeftSize?: number;
}

/** Left icon or image of a row. Without one, it stays empty in indented sections, and takes no room elsewhere. */
export function RowIconLeft({
  iconLeftNameAndroid,
  renderIconLeft,
  iconLeftSize = ACTION_ICON_COLORFUL_SIZE_ANDROID,
}: RowIconLeftProps) {
  const theme = useThemeNative();
  const color = theme.onSurfaceVariant;
  const isIndented = useIsIndented();
  if (!renderIconLeft && !iconLeftNameAndroid && !isIndented) return null;

  return (
    <View style={[styles.box, { width: 8 + Math.max(iconLeftSize, 40) + 8 }]}>
      {renderIconLeft?.({ color, size: iconLeftSize }) ??
        (iconLeftNameAndroid && (
          <MaterialIcon name={iconLeftNameAndroid} size={ACTION_ICON_SIZE_ANDROID} color={color} />
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center', flexShrink: 0, paddingHorizontal: 8 },
});
