import { type ReactNode, type Ref, use } from 'react';
import { ActivityIndicator, StyleSheet, View, type ViewProps } from 'react-native';
import { MaterialIcon, type MaterialIconName } from '@/ui/images/MaterialIcon';
import { RowLabelContext } from '@/ui/rows/RowLabelContext';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { ACTION_ICON_SIZE_ANDROID } from './actionIconSizes';
import { TouchableRipple } from './TouchableRipple';
import { getHitSlop } from './touchTarget';

interface IconRenderProps {
  color: string;
  name: MaterialIconName;
  size: number;
}

export interface ActionIconProps extends Omit<ViewProps, 'children'> {
  ref?: Ref<View>;
  /** Accessibility label. */
  label: string;
  iconNameAndroid: MaterialIconName;
  color?: string;
  size?: number;
  stylePadding?: number;
  /** Called before `href` opens. */
  onTap?: () => void;
  href?: string;
  isDisabled?: boolean;
  /** Replaces the icon with a spinner, and disables the button. */
  isLoading?: boolean;
  renderIcon?: (icon: IconRenderProps) => ReactNode;
}

const renderMaterialIcon = (icon: IconRenderProps) => <MaterialIcon {...icon} />;

/** Round icon button. */
export function ActionIconAndroid({
  ref,
  label,
  iconNameAndroid,
  color,
  size = ACTION_ICON_SIZE_ANDROID,
  stylePadding = 8,
  onTap,
  href,
  isDisabled = false,
  isLoading = false,
  renderIcon = renderMaterialIcon,
  style,
  ...viewProps
}: ActionIconProps) {
  const theme = useThemeNative();
  const iconColor = color ?? theme.onBackground;
  const rowName = use(RowLabelContext);
  const side = size + 2 * stylePadding;
  const hitSlop = getHitSlop(side);
  const borderRadius = side / 2;

  return (
    <View hitSlop={hitSlop} {...viewProps} style={[styles.circle, style, { height: side, width: side, borderRadius }]}>
      <TouchableRipple
        ref={ref}
        label={rowName ? `${label}, ${rowName}` : label}
        color={iconColor}
        onTap={onTap && (() => onTap())}
        href={href}
        isDisabled={isDisabled || isLoading}
        isLoading={isLoading}
        hitSlop={hitSlop}
        style={[styles.content, { borderRadius }]}
      >
        {isLoading ? (
          <ActivityIndicator aria-hidden size="small" color={iconColor} />
        ) : (
          renderIcon({ color: isDisabled ? theme.onSurface38 : iconColor, name: iconNameAndroid, size })
        )}
      </TouchableRipple>
    </View>
  );
}

const styles = StyleSheet.create({
  circle: { flexShrink: 0, overflow: 'hidden' },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
