import { StyleSheet } from 'react-native';
import type { MaterialIconName } from '@/ui/images/MaterialIcon';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { ButtonBase, type ButtonProps } from './ButtonBase';

export interface ButtonColors {
  styleBackgroundColor?: string;
  styleColor?: string;
}

export interface ButtonContainedProps extends ButtonProps, ButtonColors {
  iconLeftNameAndroid?: MaterialIconName;
}

export function ButtonContainedAndroid({ styleBackgroundColor, styleColor, style, ...props }: ButtonContainedProps) {
  const theme = useThemeNative();
  const backgroundColor = props.isDisabled ? theme.onSurface12 : (styleBackgroundColor ?? theme.primary);

  return (
    <ButtonBase
      {...props}
      color={props.isDisabled ? theme.onSurface38 : (styleColor ?? theme.onPrimary)}
      paddingHorizontal={props.isNarrow ? 8 : 24}
      paddingBeforeIcon={props.isNarrow ? 8 : 16}
      style={[style, styles.container, { backgroundColor }]}
    />
  );
}

const styles = StyleSheet.create({
  container: { minHeight: 40, borderRadius: 20, overflow: 'hidden' },
});
