import { ShrinkToFitText } from '@/platform/shrinkToFitText';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

interface TableAmountProps {
  numberOfLines?: number;
  styleColor?: string;
  children: string;
}

/** What a cell says of money: it gets smaller before it loses its end. */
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
