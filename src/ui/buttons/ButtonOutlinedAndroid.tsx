import { StyleSheet } from 'react-native';
import type { MaterialIconName } from '@/ui/images/MaterialIcon';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { ButtonBase, type ButtonProps } from './ButtonBase';
import { getHitSlop } from './touchTarget';

interface ButtonOutlinedProps extends Omit<ButtonProps, 'style'> {
  iconLeftNameAndroid?: MaterialIconName;
}

export function ButtonOutlinedAndroid(props: ButtonOutlinedProps) {
  const theme = useThemeNative();
  return (
    <ButtonBase
      {...props}
      isRippleInFront={false}
      color={props.isDisabled ? theme.onSurface38 : theme.primary}
      paddingHorizontal={23}
      paddingBeforeIcon={15}
      hitSlop={getHitSlop(HEIGHT - 2 * BORDER_WIDTH)}
      style={[styles.container, { borderColor: props.isDisabled ? theme.outline12 : theme.outline }]}
    />
  );
}

const HEIGHT = 38;
const BORDER_WIDTH = 1;

const styles = StyleSheet.create({
  container: { minHeight: HEIGHT, borderRadius: 20, borderWidth: BORDER_WIDTH, overflow: 'hidden' },
});
