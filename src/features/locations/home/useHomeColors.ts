import { getColorOnSurfaceAndroid, getColorSurfaceVariantAndroid } from '@/features/locations/rules/brandColors';
import { useColorScheme } from '@/platform/colorScheme';
import type { ButtonColors } from '@/ui/buttons/ButtonContainedAndroid';
import { getReadableTone } from '@/ui/theme/contrast';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { useNetworkColors } from '@/ui/theme/useNetworkColors';

export interface HomeColors {
  /** Colour of texts on the page background. If undefined, use the theme's colours. */
  onPage?: string;
  /** Colours of the main button on the page background. */
  button?: ButtonColors;
  card: string;
  onCard: string;
}

/** Returns the colours of the home page. They are based on the network's colours, if both are set. */
export function useHomeColors(): HomeColors {
  const theme = useThemeNative();
  const appearance = useColorScheme();
  const network = useNetworkColors();
  if (!network) return { card: theme.surfaceVariant, onCard: theme.onSurface };
  const { text, top } = network;
  return {
    onPage: text,
    button: { styleBackgroundColor: '#ffffff', styleColor: getReadableTone(top, '#ffffff') },
    card: getColorSurfaceVariantAndroid(top, appearance),
    onCard: getColorOnSurfaceAndroid(top, appearance),
  };
}
