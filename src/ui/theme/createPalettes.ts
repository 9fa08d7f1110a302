import { hexFromArgb } from '@material/material-color-utilities';
import type { BuildSettings } from '../../../buildSettings';
import { type Palette, paletteColors } from '../../platform/buildSettings/palette';
import { getDynamicScheme } from './getDynamicScheme';

/** Runs at build time, because it would slow down the start of the app. */
export function createPalettes({ colorMaterialSource }: BuildSettings): Record<'dark' | 'light', Palette> {
  const create = (isDark: boolean) => {
    const scheme = getDynamicScheme(colorMaterialSource, isDark);
    return Object.fromEntries(paletteColors.map((role) => [role, hexFromArgb(scheme[role])])) as Palette;
  };
  return { dark: create(true), light: create(false) };
}
