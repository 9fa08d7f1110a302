import { argbFromHex, Hct, SchemeTonalSpot } from '@material/material-color-utilities';

/** The Material 3 colour scheme that grows out of one seed colour, such as "#00658f". */
export function getDynamicScheme(seedColor: string, isDark: boolean) {
  const standardContrast = 0;
  return new SchemeTonalSpot(Hct.fromInt(argbFromHex(seedColor)), isDark, standardContrast);
}
