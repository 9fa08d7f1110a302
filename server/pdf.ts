import { Document } from './document';

const MARGIN = 56;
const PAGE = { width: 595, height: 842 };

/** A page of plain text. */
export class Pdf extends Document {
  constructor(lines: string[]) {
    super('application/pdf', writePage(lines));
  }
}

function writePage(lines: string[]): Buffer {
  const text = lines.map((line) => `(${escapeText(line)}) Tj T*`).join('\n');
  const drawing = `BT /F1 12 Tf 20 TL ${MARGIN} ${PAGE.height - MARGIN} Td\n${text}\nET`;
  return writeObjects([
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${PAGE.width} ${PAGE.height}] /Contents 4 0 R
        /Resources << /Font << /F1 5 0 R >> >> >>`,
    `<< /Length ${drawing.length} >>\nstream\n${drawing}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding /WinAnsiEncoding >>',
  ]);
}

/** The font has the letters of western Europe; others lose their marks, or become a question mark. */
const escapeText = (line: string) =>
  line
    .replace(/[^\u0020-\u00ff]/g, (letter) =>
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
