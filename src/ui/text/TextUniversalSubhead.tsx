import { Text, type TextProps } from 'react-native';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

export interface TextUniversalSubheadProps extends TextProps {
  styleColor?: string;
}

/** Text of a paragraph, without a row around it. */
export function TextUniversalSubhead({ styleColor, style, ...textProps }: TextUniversalSubheadProps) {
  const theme = useThemeNative();
  const color = styleColor ?? theme.onBackground;
  return <Text {...textProps} style={[fontMaterialStyles.textAppearanceBodyMedium, { color }, style]} />;
}
