import { createIntl } from 'react-intl';
import { formatNumberInput, formatPercent, normalizeNumberInput, parseNumberFromString } from './numbers';

const languages = ['en', 'en-GB', 'ko', 'de', 'es', 'pt', 'fr', 'ru', 'uk', 'kk'];
const [english, german, french] = [
  ['en', 'en-GB', 'ko'],
  ['de', 'es', 'pt'],
  ['fr', 'ru', 'uk', 'kk'],
];

test.each([
  ['en', '5.5%'],
  ['fr', '5,5 %'],
])('formats a percentage in "%s"', (locale, text) => {
  expect(formatPercent(createIntl({ locale }), 5.5).replace(/\s/, ' ')).toBe(text);
});

test.each([
  ['1,500', english, 1500],
  ['1,500', [...german, ...french], 1.5],
  ['1.500', english, 1.5],
  ['1.500', [...german, ...french], 1500],
  ['1 500', languages, 1500],
  ['1\u202f500\xa0€', languages, 1500],
  ['1,5', languages, 1.5],
  ['12.50', languages, 12.5],
  ['.5', languages, 0.5],
  ['0,125', languages, 0.125],
  ['0.125', languages, 0.125],
  ['1500,125', languages, 1500.125],
  ['1,000.50', languages, 1000.5],
  ['1.000,50', languages, 1000.5],
  ['1,234,567', languages, 1_234_567],
  ['1.234.567,8', languages, 1_234_567.8],
  ['1 234 567.8', languages, 1_234_567.8],
  [' 2 ', languages, 2],
  ['\u200e-3\u200b', languages, -3],
  ['−€3', languages, -3],
  ['€ 12,50', languages, 12.5],
  ['12.50 zł', languages, 12.5],
  ['EUR 12', languages, 12],
  ['19 %', languages, 19],
  ['10 ☆', languages, 10],
  ['1e3', languages, 1000],
  ...['', ' ', '€', '12abc', '1,2,3', '1.5,000.5', '1 5', '1,50 00', 'Infinity', '1e999'].map(
    (text) => [text, languages, undefined] as const,
  ),
] as const)('parses "%s" in the languages %j as %s', (text, locales, number) => {
  const read = (locale: string) => parseNumberFromString(normalizeNumberInput(createIntl({ locale }), text));
  expect(locales.map(read)).toEqual(locales.map(() => number));
});

test('a single separator in a rate is the decimal separator', () => {
  const rates = ['8.875', '1,082', '1,490.25', '5,5 %'];
  const read = (locale: string) =>
    rates.map((text) => normalizeNumberInput(createIntl({ locale }), text, { isRate: true }));
  for (const locale of languages) expect(read(locale)).toEqual(['8.875', '1.082', '1490.25', '5.5']);
});

test.each(languages)('parses formatted numbers in "%s"', (locale) => {
  const intl = createIntl({ locale });
  for (const number of [0, 1.125, 12.5, 1234, 1500.5, -1_234_567.89]) {
    const currencies = ['EUR', 'USD', 'CHF', 'PLN', 'SEK', 'BRL'];
    const written = [
      formatNumberInput(intl, String(number)),
      intl.formatNumber(number, { maximumFractionDigits: 3 }),
      ...currencies.map((currency) =>
        intl.formatNumber(number, { style: 'currency', currency, minimumFractionDigits: 3 }),
      ),
    ];
    expect(written.map((text) => normalizeNumberInput(intl, text))).toEqual(written.map(() => String(number)));
  }
  expect(formatNumberInput(intl, '1,2,3')).toBe('1,2,3');
});
