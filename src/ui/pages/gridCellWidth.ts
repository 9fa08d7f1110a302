/** Cells that share a row of the page evenly and are at most `cellMaxWidth` wide. */
export function gridCellWidth(pageWidth: number, rowPadding: number, cellMaxWidth: number): `${number}%` {
  const columns = Math.ceil((pageWidth - 2 * rowPadding) / cellMaxWidth);
  return `${100 / columns}%`;
}
