/** @jest-environment node */
import { basename } from 'node:path';
import { layOutPages, PAGE } from './pdf';

const measure = ({ size, text }: { size: number; text: string }) => 0.6 * size * text.length;

test('keeps all text within the margins, and adds pages as needed', () => {
  const long = 'The Quiet Corner behind the Library'.repeat(8);
  const amount = 'USD\u00a01,234,567.00 (EUR\u00a01,234,567.00)';
  const rows = Array.from({ length: 30 }, (_, index) => [`${long}\n${'a'.repeat(300)}`, String(index), amount]);
  const endless = [['line\n'.repeat(200)]];
  const parts = [{ head: ['What', 'Number', 'Amount'], rows }, { rows: endless }];
  const pages = layOutPages({ title: '청구서', parts }, measure);
  const texts = pages.map((lines) => lines.flatMap(({ runs }) => runs.map(({ text }) => text)));

  for (const { runs, y } of pages.flat()) {
    expect(y).toBeLessThan(PAGE.height - 20);
    for (const { width, x } of runs) {
      expect(x).toBeGreaterThanOrEqual(PAGE.margin);
      expect(x + width).toBeLessThanOrEqual(PAGE.width - PAGE.margin + 0.001);
    }
  }
  const count = (searched: string) => texts.flat().filter((text) => text === searched).length;
  expect([count(amount), count('line')]).toEqual([30, 200]);
  for (const page of texts.filter((page) => page.includes('29') || page.includes('0')))
    expect(page.slice(0, 3)).toEqual(['What', 'Number', 'Amount']);
});

test('wraps right-aligned text only if the first column needs the space', () => {
  const total = 'Nicht bezahlt 704,16 USD (652,00 EUR)';
  const count = (first: string) =>
    layOutPages({ title: '', parts: [{ rows: [[first, total]], size: 14 }] }, measure)
      .flat()
      .filter(({ runs }) => runs.some(({ x }) => x > PAGE.margin)).length;
  expect(count('INV-0045')).toBe(1);
  expect(count('The invoice of a company with a long name')).toBeGreaterThan(1);
});

test('renders each letter in a font that contains it, or transliterates it', () => {
  const [[line] = []] = layOutPages(
    { title: '', parts: [{ rows: [['Łódź, Қазақстан, Їжак, 김민준 ☆ 5 ₸']] }] },
    measure,
  );
  expect(line?.runs.map(({ font, text }) => [basename(font, '_400Regular.ttf'), text])).toEqual([
    ['Roboto', 'Łódź, Қазақстан, Їжак, '],
    ['NotoSansKR', '김민준'],
    ['Roboto', ' '],
    ['NotoSansKR', '☆'],
    ['Roboto', ' 5 T'],
  ]);
});
