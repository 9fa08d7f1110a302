import { hexFromArgb } from '@material/material-color-utilities';
import type { ColorSchemeName } from 'react-native';
import { weakMapMemoize } from 'reselect';
import { getDynamicScheme } from '@/ui/theme/getDynamicScheme';

/** Cached, because all cards of the home page need the same two colours. */
const getCachedColorScheme = weakMapMemoize(getDynamicScheme);

/**
 * Returns the background colour of cards on a page with the network's colours. `seedColor` is the upper colour of the
 * page.
 */
export const getColorSurfaceVariantAndroid = (seedColor: string, appearance: ColorSchemeName | null | undefined) =>
  hexFromArgb(getCachedColorScheme(seedColor, appearance === 'dark').surfaceVariant);

/** Returns the text colour of these cards, on the background from `getColorSurfaceVariantAndroid`. */
export const getColorOnSurfaceAndroid = (seedColor: string, appearance: ColorSchemeName | null | undefined) =>
  hexFromArgb(getCachedColorScheme(seedColor, appearance === 'dark').onSurface);
