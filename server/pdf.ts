import { readFileSync } from 'node:fs';
import { buffer } from 'node:stream/consumers';
import { type Font, parse } from 'opentype.js';
import { transliterate } from '@/data/texts/transliterate';
import { DownloadedFile } from './downloadedFile';

export interface PdfContent {
  title: string;
  locale: string;
  parts: PdfTable[];
}

/** Rows of cells. The first column is left-aligned and fills the remaining width. All others are right-aligned. */
export interface PdfTable {
  /** Header row, repeated on each page on which the table continues. */
  head?: string[];
  rows: string[][];
  size?: number;
}

interface TextRun {
  text: string;
  font: string;
  size: number;
}

/** One line of text in a row. `x` is the distance from the left edge of the page. */
interface TextLine {
  height: number;
  /** Whether a rule is drawn above the line, as above the first line of each row in a table with a header. */
  hasRuleAbove: boolean;
  runs: (TextRun & { x: number; width: number })[];
}

interface PositionedLine extends TextLine {
  /** Position of the baseline. */
  y: number;
}

type MeasureWidth = (run: TextRun) => number;

export const PAGE = { width: 595, height: 842, margin: 56 };
const CONTENT_WIDTH = PAGE.width - 2 * PAGE.margin;
const CONTENT_BOTTOM = PAGE.height - PAGE.margin;
/** Between columns, and between tables. */
const COLUMN_GAP = 14;
const TEXT_SIZE = 9.5;
const SMALL_SIZE = 8;
const STROKE_GAP = 6;
/** Longer rows are split, because a cell can be longer than a page. */
const MAX_ROW_LINES = 20;

const latinFontPath = require.resolve('@expo-google-fonts/roboto/400Regular/Roboto_400Regular.ttf');
const cjkFontPath = require.resolve('@expo-google-fonts/noto-sans-kr/400Regular/NotoSansKR_400Regular.ttf');
const cjkPattern = /([\p{sc=Hangul}\p{sc=Han}\p{sc=Hiragana}\p{sc=Katakana}\u3000-\u303f\uff00-\uffef☆]+)/u;

export async function createPdf(content: PdfContent): Promise<DownloadedFile> {
  // Load pdfkit on demand: most runs of the server don't create a PDF.
  const { default: PDFDocument } = await import('pdfkit');
  const file = new PDFDocument({ autoFirstPage: false, lang: content.locale, info: { Title: content.title } });
  const setFont = ({ font, size }: TextRun) => file.font(font).fontSize(size);
  for (const lines of layOutPages(content, (run) => setFont(run).widthOfString(run.text))) {
    file.addPage({ size: [PAGE.width, PAGE.height], margin: 0 }).lineWidth(0.25);
    for (const { hasRuleAbove, runs, y } of lines) {
      for (const run of runs) setFont(run).text(run.text, run.x, y, { baseline: 'alphabetic', lineBreak: false });
      const strokeY = y - 1.5 * TEXT_SIZE;
      if (hasRuleAbove)
        file
          .moveTo(PAGE.margin, strokeY)
          .lineTo(PAGE.margin + CONTENT_WIDTH, strokeY)
          .stroke();
    }
  }
  file.end();
  return new DownloadedFile('application/pdf', await buffer(file));
}

/** Positions all lines, on as many pages as needed. If there are several, each gets a footer with its page number. */
export function layOutPages({ parts, title }: Omit<PdfContent, 'locale'>, measure: MeasureWidth): PositionedLine[][] {
  const pages: PositionedLine[][] = [[]];
  let y = PAGE.margin;
  for (const part of parts) {
    const { head, rows } = layOutTable(part, measure);
    rows.forEach((row, index) => {
      const lines = index === 0 ? [...head, ...row] : row;
      const isOnNextPage = y + sum(lines.map(({ height }) => height)) > CONTENT_BOTTOM;
      if (isOnNextPage) {
        pages.push([]);
        y = PAGE.margin;
      }
      for (const line of isOnNextPage ? [...head, ...row] : lines) {
        y += line.height;
        pages.at(-1)?.push({ ...line, y });
      }
    });
    y += COLUMN_GAP;
  }
  if (pages.length === 1) return pages;
  return pages.map((lines, index) => {
    const rows = [[title, `${index + 1} / ${pages.length}`]];
    const foot = layOutTable({ rows, size: SMALL_SIZE }, measure).rows.flat();
    return [...lines, ...foot.map((line) => ({ ...line, y: CONTENT_BOTTOM + 2 * COLUMN_GAP }))];
  });
}

/** Wraps the text of all cells, and positions it horizontally. */
function layOutTable({ head, rows, size = TEXT_SIZE }: PdfTable, measure: MeasureWidth) {
  const setText = (text: string, fontSize: number) =>
    splitByFont(text).map((run) => ({ ...run, size: fontSize, width: measure({ ...run, size: fontSize }) }));
  const getWidth = (text: string) => sumWidths(setText(text, size));
  const columns = fitColumns(head ? [head, ...rows] : rows, getWidth);

  const setRow = (row: string[], fontSize: number, isUnderHead: boolean): TextLine[] => {
    const cells = row.map((cell, column) => wrapText(cell, columns[column]?.width ?? 0, getWidth));
    return Array.from({ length: Math.max(...cells.map(({ length }) => length)) }, (_, index) => ({
      height: 1.5 * fontSize + (isUnderHead && index === 0 ? STROKE_GAP : 0),
      hasRuleAbove: isUnderHead && index === 0,
      runs: cells.flatMap((lines, column) => {
        const runs = setText(lines[index] ?? '', fontSize);
        const { end = 0, width = 0 } = columns[column] ?? {};
        const start = end - (column === 0 ? width : sumWidths(runs));
        return runs.map((run, at) => ({ ...run, x: start + sumWidths(runs.slice(0, at)) }));
      }),
    }));
  };
  return {
    head: head ? setRow(head, SMALL_SIZE, false) : [],
    rows: rows.flatMap((row) => {
      const lines = setRow(row, size, Boolean(head));
      const starts = lines.flatMap((_, index) => (index % MAX_ROW_LINES === 0 ? index : []));
      return starts.map((start) => lines.slice(start, start + MAX_ROW_LINES));
    }),
  };
}

/**
 * Right-aligned columns are as wide as their longest line, or as their longest word if the first column needs the
 * space.
 */
function fitColumns(table: string[][], getWidth: (text: string) => number) {
  const columns = (table[0] ?? []).map((_, column) => table.map((row) => row[column] ?? ''));
  const getWidest = (separator: RegExp) =>
    columns.map((cells) => Math.max(...cells.flatMap((cell) => cell.split(separator)).map(getWidth)));
  const [first = 0, ...lines] = getWidest(/\n/);
  const room = Math.max(CONTENT_WIDTH / 2, CONTENT_WIDTH - first - COLUMN_GAP * lines.length);
  const widths = sum(lines) > room ? getWidest(/[ \n]/).slice(1) : lines;
  let end = PAGE.margin - COLUMN_GAP;
  return [CONTENT_WIDTH - sum(widths) - COLUMN_GAP * widths.length, ...widths].map((width) => {
    end += COLUMN_GAP + width;
    return { width, end };
  });
}

/** Wraps a text at spaces. Splits words that don't fit on a line. */
function wrapText(text: string, width: number, getWidth: (text: string) => number): string[] {
  return text.split('\n').flatMap((paragraph) => {
    const words = paragraph.split(/(?<= )/).flatMap((word) => (getWidth(word.trimEnd()) > width ? [...word] : word));
    const lines = [''];
    for (const word of words) {
      const line = `${lines.at(-1)}${word}`;
      if (getWidth(line.trimEnd()) > width) lines.push(word);
      else lines.splice(-1, 1, line);
    }
    return lines.map((line) => line.trimEnd());
  });
}

let latinFont: Font | undefined;

/** Splits a text by font. Transliterates letters that the Latin font doesn't contain. */
function splitByFont(text: string): Omit<TextRun, 'size'>[] {
  latinFont ??= parse(new Uint8Array(readFileSync(latinFontPath)).buffer);
  const font = latinFont;
  return text
    .replaceAll('∙', '·')
    .split(cjkPattern)
    .map((run, index) =>
      index % 2
        ? { text: run, font: cjkFontPath }
        : {
            text: run.replace(/[^ -~]/gu, (letter) => (font.hasChar(letter) ? letter : transliterate(letter))),
            font: latinFontPath,
          },
    )
    .filter((run) => run.text);
}

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);
const sumWidths = (runs: { width: number }[]) => sum(runs.map(({ width }) => width));
