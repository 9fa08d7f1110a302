import { getColorOnSurfaceAndroid, getColorSurfaceVariantAndroid } from '@/features/locations/rules/brandColors';
import { useColorScheme } from '@/platform/colorScheme';
import type { ButtonColors } from '@/ui/buttons/ButtonContainedAndroid';
import { getReadableTone } from '@/ui/theme/contrast';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { useNetworkColors } from '@/ui/theme/useNetworkColors';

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
