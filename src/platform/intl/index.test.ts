import { localeData, type PolyfilledLocale } from './localeData';
import type { IntlPolyfill } from './types';

const complete = Object.getOwnPropertyDescriptors(Intl);
const writeNumber = Object.getOwnPropertyDescriptor(Number.prototype, 'toLocaleString')!;

let intlPolyfill: IntlPolyfill;

beforeEach(() => {
  jest.resetModules();
  intlPolyfill = require('.').intlPolyfill;
});

afterEach(() => {
  Object.defineProperties(Intl, complete);
  Object.defineProperty(Number.prototype, 'toLocaleString', writeNumber);
});

/** Reduces `Intl` to what the oldest supported phones have: dates, and numbers without options. */
function takeAway() {
  for (const name of ['Locale', 'DisplayNames', 'ListFormat', 'PluralRules', 'RelativeTimeFormat'])
    Reflect.deleteProperty(Intl, name);
  class PlainNumberFormat extends Intl.NumberFormat {
    constructor(locale: string) {
      super(locale);
    }
  }
  Object.defineProperty(Intl, 'NumberFormat', { ...complete.NumberFormat, value: PlainNumberFormat });
}

function formatSamples(locale: string) {
  const money = { style: 'currency', currency: 'USD' } as const;
  const price = new Intl.NumberFormat(locale, { ...money, currencyDisplay: 'narrowSymbol' }).formatToParts(0);
  return {
    compact: new Intl.NumberFormat(locale, { ...money, notation: 'compact', compactDisplay: 'short' }).format(10_000),
    symbol: price.find(({ type }) => type === 'currency')?.value,
    unit: new Intl.NumberFormat(locale, { style: 'unit', unit: 'hour', unitDisplay: 'long' }).format(3),
    percent: new Intl.NumberFormat(locale, { style: 'percent', maximumFractionDigits: 3 }).format(0.055),
    currency: new Intl.DisplayNames(locale, { type: 'currency' }).of('EUR'),
    list: new Intl.ListFormat(locale).format(['A', 'B', 'C']),
    plurals: [1, 3, 5, 21].map((count) => new Intl.PluralRules(locale).select(count)),
    time: new Intl.RelativeTimeFormat(locale, { numeric: 'auto' }).format(-1, 'day'),
  };
}

test.each(Object.keys(localeData) as PolyfilledLocale[])(
  'formats "%s" like a complete Intl when most of it is missing',
  async (locale) => {
    const expected = formatSamples(locale);
    takeAway();
    await intlPolyfill(locale);
    expect(formatSamples(locale)).toEqual(expected);
  },
);

test('does not replace native parts of Intl', async () => {
  await intlPolyfill('ru');
  expect(Object.getOwnPropertyDescriptors(Intl)).toMatchObject(complete);
});
