import { ShrinkToFitText } from '@/platform/shrinkToFitText';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

interface TableAmountProps {
  numberOfLines?: number;
  styleColor?: string;
  children: string;
}

/** An amount in a table cell. Its font shrinks before the text is truncated. */
export function TableAmount({ numberOfLines = 2, styleColor, children }: TableAmountProps) {
  const theme = useThemeNative();
  return (
    <ShrinkToFitText
      numberOfLines={numberOfLines}
      style={[fontMaterialStyles.textAppearanceBodyMedium, { color: styleColor ?? theme.onBackground }]}
    >
      {children}
    </ShrinkToFitText>
  );
}
