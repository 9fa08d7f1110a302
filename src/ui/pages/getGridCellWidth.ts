import { getScreenMobileMaxWidth } from './layoutWidths';

/** How many cells share a row of the page evenly when each is at most `cellMaxWidth` wide. */
export const getColumnCount = (pageWidth: number, rowPadding: number, cellMaxWidth: number) =>
  Math.ceil((pageWidth - 2 * rowPadding) / cellMaxWidth);

export const getGridCellWidth = (pageWidth: number, rowPadding: number, cellMaxWidth: number): `${number}%` =>
  `${100 / getColumnCount(pageWidth, rowPadding, cellMaxWidth)}%`;

/** Of big cells a phone has one column. */
export function getLargeCellColumnCount(pageWidth: number, cellMaxWidth = getScreenMobileMaxWidth() - 16): number {
  return pageWidth <= getScreenMobileMaxWidth() ? 1 : getColumnCount(pageWidth, 8, cellMaxWidth);
}
