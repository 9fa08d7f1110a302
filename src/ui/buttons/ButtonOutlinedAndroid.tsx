import { StyleSheet } from 'react-native';
import type { MaterialIconName } from '@/ui/images/MaterialIcon';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { ButtonBase } from './ButtonBase';
import { getHitSlop } from './touchTarget';

interface ButtonOutlinedProps {
  label: string;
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
      hitSlop={getHitSlop(HEIGHT - 2 * BORDER_WIDTH)}
      style={[styles.container, { borderColor: isDisabled ? theme.outline12 : theme.outline }]}
    />
  );
}

const HEIGHT = 38;
const BORDER_WIDTH = 1;

const styles = StyleSheet.create({
  container: { minHeight: HEIGHT, borderRadius: 20, borderWidth: BORDER_WIDTH, overflow: 'hidden' },
});
