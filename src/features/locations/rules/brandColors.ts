import { hexFromArgb } from '@material/material-color-utilities';
import type { ColorSchemeName } from 'react-native';
import { weakMapMemoize } from 'reselect';
import { getDynamicScheme } from '@/ui/theme/getDynamicScheme';

/** Every card of the home page asks for the same two colours. */
const getCachedColorScheme = weakMapMemoize(getDynamicScheme);

/** The fill of cards that stand on the colours of the network, whose upper one is the seed. */
export const getColorSurfaceVariantAndroid = (seedColor: string, appearance: ColorSchemeName | null | undefined) =>
  hexFromArgb(getCachedColorScheme(seedColor, appearance === 'dark').surfaceVariant);

/** What is written on those cards. */
export const getColorOnSurfaceAndroid = (seedColor: string, appearance: ColorSchemeName | null | undefined) =>
  hexFromArgb(getCachedColorScheme(seedColor, appearance === 'dark').onSurface);
