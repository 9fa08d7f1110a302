import { StyleSheet } from 'react-native';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { ButtonBase, type ButtonProps } from './ButtonBase';
import { getHitSlop } from './touchTarget';

interface ButtonTextSmallProps extends ButtonProps {
  styleColor?: string;
}

/** Small text button, for the end of a title or a line of text. */
export function ButtonTextSmall({ styleColor, style, ...props }: ButtonTextSmallProps) {
  const theme = useThemeNative();
  return (
    <ButtonBase
      {...props}
      color={styleColor ?? theme.primary}
      paddingHorizontal={8}
      hitSlop={getHitSlop(HEIGHT)}
      style={[styles.container, style]}
    />
  );
}

const HEIGHT = 32;

const styles = StyleSheet.create({
  container: { minHeight: HEIGHT, borderRadius: 16, flexShrink: 0, overflow: 'hidden' },
});
