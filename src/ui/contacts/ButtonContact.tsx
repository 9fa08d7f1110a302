import { Text, View, type ViewProps } from 'react-native';
import { ACTION_ICON_SIZE_ANDROID } from '@/ui/buttons/actionIconSizes';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { MaterialIcon, type MaterialIconName } from '@/ui/images/MaterialIcon';
import { BUTTON_FULL_ANDROID_HEIGHT } from '@/ui/rows/rowHeights';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

export interface ButtonContactProps extends Omit<ViewProps, 'children'> {
  iconNameAndroid: MaterialIconName;
  label: string;
  /** Called before `href` opens. */
  onTap?: () => void;
  onLongTap?: () => void;
  href?: string;
  isDisabled?: boolean;
}

/** Button of a contact row, such as "Call". All buttons in a row have the same width. */
export function ButtonContact({
  iconNameAndroid,
  label,
  onTap,
  onLongTap,
  href,
  isDisabled = false,
  style,
  ...viewProps
}: ButtonContactProps) {
  const theme = useThemeNative();
  const styles = useStyles();
  const color = isDisabled ? theme.onSurface38 : theme.primary;

  return (
    <View {...viewProps} style={[styles.container, style]}>
      <TouchableRipple
        label={null}
        color={theme.primary}
        href={href}
        onTap={() => onTap?.()}
        onLongPress={onLongTap}
        isDisabled={isDisabled}
        style={styles.content}
      >
        <MaterialIcon name={iconNameAndroid} size={ACTION_ICON_SIZE_ANDROID} color={color} />
        <Text numberOfLines={2} style={[styles.label, { color }]}>
          {label}
        </Text>
      </TouchableRipple>
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  container: { flex: 1, borderColor: theme.surfaceVariant, borderTopWidth: 1, borderBottomWidth: 1 },
  content: { alignItems: 'center', justifyContent: 'center', minHeight: BUTTON_FULL_ANDROID_HEIGHT, width: '100%' },
  label: { ...fontMaterialStyles.textAppearanceBodySmall, textAlign: 'center' },
}));
