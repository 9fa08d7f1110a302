import { Document } from './document';

const MARGIN = 56;
const PAGE = { width: 595, height: 842 };
const LINE_HEIGHT = 20;
const LINES = Math.floor((PAGE.height - 2 * MARGIN) / LINE_HEIGHT);

/** Plain text, on as many pages as it takes. */
export class Pdf extends Document {
  constructor(lines: string[]) {
    const pages = Array.from({ length: Math.ceil(lines.length / LINES) || 1 }, (_, index) =>
      lines.slice(index * LINES, (index + 1) * LINES),
    );
    super('application/pdf', writePages(pages));
  }
}

/** The numbers of objects, by which they refer to each other. Each page has two, after those that all share. */
const PAGES = 2;
const FONT = 3;
const getPageNumber = (index: number) => FONT + 1 + 2 * index;

function writePages(pages: string[][]): Buffer {
  const kids = pages.map((_, index) => `${getPageNumber(index)} 0 R`).join(' ');
  return writeObjects([
    `<< /Type /Catalog /Pages ${PAGES} 0 R >>`,
    `<< /Type /Pages /Kids [${kids}] /Count ${pages.length} >>`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding /WinAnsiEncoding >>',
    ...pages.flatMap((lines, index) => {
      const text = lines.map((line) => `(${escapeText(line)}) Tj T*`).join('\n');
      const start = `${MARGIN} ${PAGE.height - MARGIN}`;
      const drawing = `BT /F1 12 Tf ${LINE_HEIGHT} TL ${start} Td\n${text}\nET`;
      return [
        `<< /Type /Page /Parent ${PAGES} 0 R /MediaBox [0 0 ${PAGE.width} ${PAGE.height}]
        /Contents ${getPageNumber(index) + 1} 0 R /Resources << /Font << /F1 ${FONT} 0 R >> >> >>`,
        `<< /Length ${drawing.length} >>\nstream\n${drawing}\nendstream`,
      ];
    }),
  ]);
}

/** Where the font has signs that stand elsewhere in texts, or what is nearest to them. */
const signs: Record<string, string> = {
  '€': '\x80',
  '…': '\x85',
  '’': '\x92',
  '“': '\x93',
  '”': '\x94',
  '•': '\x95',
  '–': '\x96',
  '—': '\x97',
  '∙': '\xb7',
  '☆': '*',
};

/** The font has the letters of western Europe; others lose their marks, or become a question mark. */
const escapeText = (line: string) =>
  line
    .replace(
      /[^\u0020-\u00ff]/g,
      (letter) =>
        signs[letter] ??
        letter
          .normalize('NFKD')
          .charAt(0)
          .replace(/[^ -~]/, '?'),
    )
    .replace(/[\\()]/g, '\\$&');

/** The file ends with the place of every object in it. */
function writeObjects(objects: string[]): Buffer {
  let file = '%PDF-1.4\n';
  const places = objects.map((object, index) => {
    const place = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  const size = objects.length + 1;
  const table = `xref\n0 ${size}\n0000000000 65535 f \n${places.join('')}`;
  const end = `trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`;
  return Buffer.from(file + table + end, 'latin1');
}
