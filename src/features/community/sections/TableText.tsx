import { Text, type TextProps } from 'react-native';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

/** What a cell says that has nothing to say. */
export const NOTHING = '-';

interface TableTextProps extends TextProps {
  styleColor?: string;
}

/** What a cell says: on two lines, unless it has more to say. */
export function TableText({ styleColor, style, ...textProps }: TableTextProps) {
  const theme = useThemeNative();
  return (
    <Text
      numberOfLines={2}
      {...textProps}
      style={[
        fontMaterialStyles.textAppearanceBodyMedium,
        { flexShrink: 1, color: styleColor ?? theme.onBackground },
        style,
      ]}
    />
  );
}
