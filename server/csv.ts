import { DownloadedFile } from './downloadedFile';

export type Cell = string | number | null | undefined;

/** A table for spreadsheets, the first row being its head. */
export class Csv extends DownloadedFile {
  constructor(rows: Cell[][]) {
    // By the mark at the start spreadsheets tell that other letters than English ones are in it.
    super('text/csv; charset=utf-8', `\uFEFF${rows.map((row) => `${row.map(formatCell).join(',')}\r\n`).join('')}`);
  }
}

/** Members wrote some of the texts: a spreadsheet would calculate what begins like a formula. */
function formatCell(cell: Cell): string {
  const text = typeof cell === 'string' && /^[=+\-@\t\r]/.test(cell) ? `'${cell}` : String(cell ?? '');
  return `"${text.replaceAll('"', '""')}"`;
}
