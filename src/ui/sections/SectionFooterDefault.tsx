import type { ReactNode } from 'react';
import { Text, type TextStyle } from 'react-native';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { TextWrapper, type TextWrapperProps } from './TextWrapper';

export interface SectionFooterProps extends TextWrapperProps {
  children: ReactNode;
  styleColor?: string;
  styleTextAlign?: TextStyle['textAlign'];
}

export function SectionFooterDefault({ children, styleColor, styleTextAlign = 'left', ...props }: SectionFooterProps) {
  const theme = useThemeNative();
  const color = styleColor ?? theme.onSurfaceVariant;
  return (
    <TextWrapper {...props}>
      <Text style={[fontMaterialStyles.textAppearanceBodySmall, { color, textAlign: styleTextAlign }]}>{children}</Text>
    </TextWrapper>
  );
}
