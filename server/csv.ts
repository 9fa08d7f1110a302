import { DownloadedFile } from './downloadedFile';

export type Cell = string | number | null | undefined;

/** A CSV file. The first row is the header. */
export class Csv extends DownloadedFile {
  constructor(rows: Cell[][]) {
    // Spreadsheets only recognize UTF-8 by a byte order mark.
    super('text/csv; charset=utf-8', `\uFEFF${rows.map((row) => `${row.map(formatCell).join(',')}\r\n`).join('')}`);
  }
}

/** Prevents formula injection: a spreadsheet would run texts by members that begin like a formula. */
function formatCell(cell: Cell): string {
  const text = typeof cell === 'string' && /^[=+\-@\t\r]/.test(cell) ? `'${cell}` : String(cell ?? '');
  return `"${text.replaceAll('"', '""')}"`;
}
