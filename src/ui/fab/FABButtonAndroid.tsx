import { ActivityIndicator, type StyleProp, View, type ViewStyle } from 'react-native';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import type { MaterialIconName } from '@/ui/images/MaterialIcon';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { IconRotatable } from './IconRotatable';

export interface FABButtonProps {
  /** Accessibility label. */
  label: string;
  icon: MaterialIconName;
  onPress: () => void;
  /** Replaces the icon with a spinner, and disables the button. */
  isLoading?: boolean;
  iconIsRotated?: boolean;
  /** Whether the actions are shown, for a button that has some. */
  isExpanded?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function FABButtonAndroid({
  label,
  icon,
  onPress,
  isLoading,
  iconIsRotated,
  isExpanded,
  style,
}: FABButtonProps) {
  const theme = useThemeNative();
  const styles = useStyles();
  return (
    <View style={[styles.button, style]}>
      <TouchableRipple
        label={label}
        aria-expanded={isExpanded}
        color={theme.onPrimaryContainer}
        isRippleInFront
        onTap={() => onPress()}
        isDisabled={isLoading}
        isLoading={isLoading}
        style={styles.content}
      >
        {isLoading ? (
          <ActivityIndicator aria-hidden color={theme.onPrimaryContainer} />
        ) : (
          <IconRotatable name={icon} size={24} color={theme.onPrimaryContainer} isRotated={iconIsRotated} />
        )}
      </TouchableRipple>
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  button: { width: 56, height: 56, borderRadius: 16, backgroundColor: theme.primaryContainer, overflow: 'hidden' },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: 16 },
}));
