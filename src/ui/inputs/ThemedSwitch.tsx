import { Platform, StyleSheet, Switch } from 'react-native';
import { getColorWithOpacity } from '@/ui/theme/getColorWithOpacity';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

interface ThemedSwitchProps {
  label?: string;
  isChecked: boolean;
  isDisabled?: boolean;
  /** Left out if the whole row is the control, and this switch only displays its state. */
  onChange?: () => void;
}

/** The system's switch in the colours of the app. */
export function ThemedSwitch({ label, isChecked, isDisabled = false, onChange }: ThemedSwitchProps) {
  const theme = useThemeNative();
  const colors = Platform.select<object>({
    ios: { trackColor: { true: theme.primary } },
    default: {
      trackColor: { true: getColorWithOpacity(theme.primary, 0.5), false: getColorWithOpacity(theme.outline, 0.5) },
      // On a dark background a dark thumb would look like a hole.
      thumbColor: isChecked ? theme.primary : 'white',
      // React Native for Web has a separate prop for the thumb of a switch that is on.
      activeThumbColor: theme.primary,
    },
  });

  return (
    <Switch
      // On phones, this is the only way to label a `Switch`.
      accessibilityLabel={label}
      value={isChecked}
      // Without `onChange` the row is the control. Otherwise the Tab key in browsers would stop at both.
      disabled={isDisabled || (Platform.OS === 'web' && !onChange)}
      onValueChange={onChange}
      style={[styles.mark, isDisabled && styles.disabled]}
      {...colors}
    />
  );
}

const styles = StyleSheet.create({
  // iOS would otherwise align the switch with the top of its row.
  mark: { alignSelf: 'center' },
  disabled: { opacity: 0.38 },
});
