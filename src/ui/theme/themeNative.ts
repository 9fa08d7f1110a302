import type { ColorSchemeName } from 'react-native';
import { palettes } from '@/platform/buildSettings';
import type { Palette } from '@/platform/buildSettings/palette';
import { getReadableTone } from './contrast';
import { getRippleColor } from './getRippleColor';
import { type StateColorName, stateColors } from './stateColors';

/** Tones of the state colours that are readable as text. */
type StateTextColors = Record<`${StateColorName}Text`, string>;

export interface ThemeNative extends Palette, StateTextColors {
  outline12: string;
  primary5: string;
  onSurface12: string;
  onSurface38: string;
  surfaceVariant38: string;
  rippleOnBackground: string;
  ripplePrimary: string;
  rippleOnPrimaryContainer: string;
  rippleOnSurface: string;
}

export const argbToHexWithOpacity5 = (color: string) => `${color}0D`.toUpperCase();
export const argbToHexWithOpacity12 = (color: string) => `${color}1F`.toUpperCase();
export const argbToHexWithOpacity38 = (color: string) => `${color}61`.toUpperCase();

function createTheme(isDark: boolean): ThemeNative {
  const colors = palettes[isDark ? 'dark' : 'light'];
  // `surfaceVariant` has the least contrast of all surfaces. The cards in an operator's own colours have the same tone.
  const texts = Object.entries(stateColors).map(([state, color]) => [
    `${state}Text`,
    getReadableTone(color, colors.surfaceVariant),
  ]);
  return {
    ...colors,
    ...(Object.fromEntries(texts) as StateTextColors),
    outline12: argbToHexWithOpacity12(colors.outline),
    primary5: argbToHexWithOpacity5(colors.primary),
    onSurface12: argbToHexWithOpacity12(colors.onSurface),
    onSurface38: argbToHexWithOpacity38(colors.onSurface),
    surfaceVariant38: argbToHexWithOpacity38(colors.surfaceVariant),
    rippleOnBackground: getRippleColor(colors.onBackground),
    ripplePrimary: getRippleColor(colors.primary),
    rippleOnPrimaryContainer: getRippleColor(colors.onPrimaryContainer),
    rippleOnSurface: getRippleColor(colors.onSurface),
  };
}

const themeCache = new Map<boolean, ThemeNative>();

/** Returns the same object for the same scheme, so that derived values can be cached. */
export function getThemeDefaultByScheme(scheme: ColorSchemeName | null | undefined): ThemeNative {
  const isDark = scheme === 'dark';
  const theme = themeCache.get(isDark) ?? createTheme(isDark);
  themeCache.set(isDark, theme);
  return theme;
}
