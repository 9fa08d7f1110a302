import { argbFromHex, Hct, SchemeTonalSpot } from '@material/material-color-utilities';

/** Creates the Material 3 colour scheme for a seed colour, such as "#00658f". */
export function getDynamicScheme(seedColor: string, isDark: boolean) {
  const standardContrast = 0;
  return new SchemeTonalSpot(Hct.fromInt(argbFromHex(seedColor)), isDark, standardContrast);
}
