import { getScreenMobileMaxWidth } from './layoutWidths';

/** Returns the lowest number of columns in which no cell is wider than `cellMaxWidth`. */
export const getColumnCount = (pageWidth: number, rowPadding: number, cellMaxWidth: number) =>
  Math.ceil((pageWidth - 2 * rowPadding) / cellMaxWidth);

export const getGridCellWidth = (pageWidth: number, rowPadding: number, cellMaxWidth: number): `${number}%` =>
  `${100 / getColumnCount(pageWidth, rowPadding, cellMaxWidth)}%`;

/** Returns the number of columns for large cells: one on phones. */
export function getLargeCellColumnCount(pageWidth: number, cellMaxWidth = getScreenMobileMaxWidth() - 16): number {
  return pageWidth <= getScreenMobileMaxWidth() ? 1 : getColumnCount(pageWidth, 8, cellMaxWidth);
}
