import { StyleSheet } from 'react-native';
import type { MaterialIconName } from '@/ui/images/MaterialIcon';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { ButtonBase } from './ButtonBase';

interface ButtonOutlinedProps {
  label: string;
  /** What screen readers say in place of the label. */
  'aria-label'?: string;
  onTap?: () => void;
  iconLeftNameAndroid?: MaterialIconName;
  isDisabled?: boolean;
}

export function ButtonOutlinedAndroid({
  label,
  'aria-label': name,
  onTap,
  iconLeftNameAndroid,
  isDisabled,
}: ButtonOutlinedProps) {
  const theme = useThemeNative();
  return (
    <ButtonBase
      label={label}
      aria-label={name}
      onTap={onTap}
      iconLeftNameAndroid={iconLeftNameAndroid}
      isDisabled={isDisabled}
      isRippleInFront={false}
      color={isDisabled ? theme.onSurface38 : theme.primary}
      paddingHorizontal={23}
      paddingBeforeIcon={15}
      style={[styles.container, { borderColor: isDisabled ? theme.outline12 : theme.outline }]}
    />
  );
}

const styles = StyleSheet.create({
  container: { minHeight: 38, borderRadius: 20, borderWidth: 1, overflow: 'hidden' },
});
