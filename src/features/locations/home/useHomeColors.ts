import { useSelectorNetwork } from '@/data/selectors/network';
import { getColorOnSurfaceAndroid, getColorSurfaceVariantAndroid } from '@/features/locations/rules/brandColors';
import { useColorScheme } from '@/platform/colorScheme';
import type { ButtonColors } from '@/ui/buttons/ButtonContainedAndroid';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

export interface HomeColors {
  /** What stands on the page itself; without a value the theme's colours serve. */
  onPage?: string;
  /** The main button on the page itself. */
  button?: ButtonColors;
  card: string;
  onCard: string;
}

/** The home page stands on the colours of the network, when it has chosen both. */
export function useHomeColors(): HomeColors {
  const theme = useThemeNative();
  const appearance = useColorScheme();
  const { themeBackgroundColorTop: top, themeBackgroundColorBottom: bottom } = useSelectorNetwork();
  if (!top || !bottom) return { card: theme.surfaceVariant, onCard: theme.onSurface };
  return {
    onPage: '#ffffff',
    button: { styleBackgroundColor: '#ffffff', styleColor: top },
    card: getColorSurfaceVariantAndroid(top, appearance),
    onCard: getColorOnSurfaceAndroid(top, appearance),
  };
}
