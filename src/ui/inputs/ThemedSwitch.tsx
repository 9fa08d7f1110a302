import { Platform, StyleSheet, Switch } from 'react-native';
import { getColorWithOpacity } from '@/ui/theme/getColorWithOpacity';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

interface ThemedSwitchProps {
  label?: string;
  isChecked: boolean;
  isDisabled?: boolean;
  /** Left out where the row around is the switch, and this only its look. */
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
      // Browsers know two thumbs.
      activeThumbColor: theme.primary,
    },
  });

  return (
    <Switch
      // Phones take the name of a switch from nowhere else.
      accessibilityLabel={label}
      value={isChecked}
      // Else the browser's tab key would stop at the look as well.
      disabled={isDisabled || (Platform.OS === 'web' && !onChange)}
      onValueChange={onChange}
      style={[styles.mark, isDisabled && styles.disabled]}
      {...colors}
    />
  );
}

const styles = StyleSheet.create({
  // iOS would put it at the top of its row.
  mark: { alignSelf: 'center' },
  disabled: { opacity: 0.38 },
});
