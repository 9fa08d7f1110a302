import { hexFromArgb } from '@material/material-color-utilities';
import type { BuildSettings } from '../../../buildSettings';
import { type Palette, paletteColors } from '../../platform/buildSettings/palette';
import { getDynamicScheme } from './getDynamicScheme';

/** Computed at build time, because it would delay the app's start. */
export function createPalettes({ colorMaterialSource }: BuildSettings): Record<'dark' | 'light', Palette> {
  const create = (isDark: boolean) => {
    const scheme = getDynamicScheme(colorMaterialSource, isDark);
    return Object.fromEntries(paletteColors.map((role) => [role, hexFromArgb(scheme[role])])) as Palette;
  };
  return { dark: create(true), light: create(false) };
}
