import { createIntl } from 'react-intl';
import { getPriceShortFormat } from '../rules/formats';
import { getPieGeometry } from './pieGeometry';

const FONT_SIZE = 12;
/** Cards on phones with widths of 360 and 390, on a wide page, and on a phone with a large font scale. */
const cards: [width: number, fontSize: number][] = [
  [328, FONT_SIZE],
  [358, FONT_SIZE],
  [508, FONT_SIZE],
  [358, 1.5 * FONT_SIZE],
];

test.each(['en', 'de', 'es', 'fr', 'kk', 'ko', 'pt', 'ru', 'uk'])(
  'fits all labels next to the ring in the language "%s"',
  (locale) => {
    const intl = createIntl({ locale });
    for (const currency of ['EUR', 'KZT'])
      for (const amounts of [
        [580, 560],
        [67_922, 102_000],
        [12_345_678, 9_876_543, 31_000, 21_000, 11],
      ])
        for (const [card, fontSize] of cards) {
          const slices = amounts.map((y) => ({ name: 'Team', y }));
          const pie = getPieGeometry(slices, card, getPriceShortFormat({ currency, intl }), fontSize);
          expect(pie.radius).toBeGreaterThan(51.9);
          expect(pie.labelSize).toBeGreaterThanOrEqual(FONT_SIZE);
          for (const { x, y, width, height } of pie.labels) {
            expect(Math.abs(x) + width / 2).toBeLessThanOrEqual(pie.width / 2 + 0.01);
            expect(Math.abs(y) + height / 2).toBeLessThanOrEqual(pie.height / 2);
            const isWrittenOver = pie.labels.some(
              (other) =>
                other.x !== x &&
                Math.abs(other.x - x) < (other.width + width) / 2 - 0.01 &&
                Math.abs(other.y - y) < (other.height + height) / 2 - 0.01,
            );
            expect(isWrittenOver).toBe(false);
          }
        }
  },
);

test('places the legend beside a ring with short labels, and below one with long labels', () => {
  const slices = [
    { name: 'Team', y: 580 },
    { name: 'Flex', y: 560 },
  ];
  expect(getPieGeometry(slices, 358, String, FONT_SIZE)).toMatchObject({ width: 208, legendWidth: 150 });
  const long = getPieGeometry(slices, 358, (value) => `${value} thousand euros`, FONT_SIZE);
  expect(long).toMatchObject({ width: 358, legendWidth: undefined });
  // With a large font scale, the legend needs the full width.
  expect(getPieGeometry(slices, 358, String, 1.5 * FONT_SIZE)).toMatchObject({ width: 358, legendWidth: undefined });
});
