import type { ReactElement, ReactNode } from 'react';
import { Text, View } from 'react-native';
import { ACTION_ICON_COLORFUL_SIZE_ANDROID, ACTION_ICON_SIZE_ANDROID } from '@/ui/buttons/actionIconSizes';
import { MaterialIcon, type MaterialIconName } from '@/ui/images/MaterialIcon';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

export interface ButtonFullContentProps {
  label?: string;
  description?: string | number | null;
  value?: string | number | null;
  descriptionStyleColor?: string;
  valueStyleColor?: string;
  iconLeftNameAndroid?: MaterialIconName;
  /** Wins over the named icon. */
  renderIconLeft?: (icon: { color: string; size: number }) => ReactNode;
  iconLeftSize?: number;
  /** Lines the label up with rows that have a left icon. */
  isPaddingLeftAndroid?: boolean;
  /** At the right end. */
  renderIconCustom?: (icon: { isDisabled: boolean; size: number }) => ReactNode;
  renderLabel?: (label: ReactElement) => ReactNode;
  renderDescription?: (description: ReactElement) => ReactNode;
  renderValue?: (value: string | number) => ReactNode;
  isDisabled?: boolean;
}

const unchanged = (element: ReactElement) => element;

/** What a full-width row shows; `ButtonFullAndroid` makes it tappable. */
export function ButtonFullContent({
  label = '',
  description,
  value,
  descriptionStyleColor,
  valueStyleColor,
  iconLeftNameAndroid,
  renderIconLeft,
  iconLeftSize = ACTION_ICON_COLORFUL_SIZE_ANDROID,
  isPaddingLeftAndroid = false,
  renderIconCustom,
  renderLabel = unchanged,
  renderDescription = unchanged,
  renderValue,
  isDisabled = false,
}: ButtonFullContentProps) {
  const theme = useThemeNative();
  const styles = useStyles();

  const hasDescription = description !== undefined && description !== null;
  const hasValue = value !== undefined && value !== null;
  const smallLine = (text: string | number, color = theme.onSurfaceVariant) => (
    <Text numberOfLines={1} style={[styles.smallLine, { color: isDisabled ? theme.onSurface38 : color }]}>
      {text}
    </Text>
  );

  return (
    <View style={styles.row}>
      {(renderIconLeft || iconLeftNameAndroid || isPaddingLeftAndroid) && (
        <View style={[styles.left, { width: 8 + Math.max(iconLeftSize, 40) + 8 }]}>
          {renderIconLeft?.({ color: theme.onSurfaceVariant, size: iconLeftSize }) ??
            (iconLeftNameAndroid && (
              <MaterialIcon name={iconLeftNameAndroid} size={ACTION_ICON_SIZE_ANDROID} color={theme.onSurfaceVariant} />
            ))}
        </View>
      )}
      <View style={[styles.texts, { justifyContent: hasDescription || hasValue ? 'space-evenly' : 'center' }]}>
        {renderLabel(
          <Text numberOfLines={1} style={isDisabled ? styles.labelDisabled : styles.label}>
            {label}
          </Text>,
        )}
        {hasDescription && renderDescription(smallLine(description, descriptionStyleColor))}
        {hasValue && (renderValue?.(value) ?? smallLine(value, valueStyleColor))}
      </View>
      {renderIconCustom && (
        <View style={styles.right}>{renderIconCustom({ isDisabled, size: ACTION_ICON_COLORFUL_SIZE_ANDROID })}</View>
      )}
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  row: { flex: 1, flexDirection: 'row', padding: 8 },
  left: { height: '100%', alignItems: 'center', justifyContent: 'center', flexShrink: 0, paddingHorizontal: 8 },
  texts: { flex: 1, paddingHorizontal: 8, paddingVertical: 4 },
  label: { ...fontMaterialStyles.textAppearanceBodyLarge, color: theme.onBackground },
  labelDisabled: { ...fontMaterialStyles.textAppearanceBodyLarge, color: theme.onSurface38 },
  smallLine: fontMaterialStyles.textAppearanceBodySmall,
  right: { height: '100%', alignItems: 'center', justifyContent: 'center', flexShrink: 0, padding: 8 },
}));
