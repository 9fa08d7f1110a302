import { StyleSheet } from 'react-native';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { ButtonBase, type ButtonProps } from './ButtonBase';

export function ButtonTextAndroid({ style, ...props }: ButtonProps) {
  const theme = useThemeNative();
  return (
    <ButtonBase
      {...props}
      color={props.isDisabled ? theme.onSurface38 : theme.primary}
      paddingHorizontal={8}
      style={[styles.container, style]}
    />
  );
}

const styles = StyleSheet.create({
  container: { minHeight: 40, borderRadius: 20, overflow: 'hidden' },
});
