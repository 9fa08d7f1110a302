import type { IntlShape } from 'react-intl';

export type FormatValue = (value: number) => string;

interface PriceFormatOptions {
  currency: string;
  intl: IntlShape;
}

export const getNumberFormat =
  ({ intl }: { intl: IntlShape }): FormatValue =>
  (value) =>
    intl.formatNumber(value, { maximumFractionDigits: 1 });

export const getPriceFormat =
  ({ currency, intl }: PriceFormatOptions): FormatValue =>
  (value) =>
    intl.formatNumber(value, { style: 'currency', currency, minimumFractionDigits: 0 });

/** Formats prices in short form, such as "€12K" or "€1.2K". Amounts below 10 aren't rounded. */
export function getPriceShortFormat({ currency, intl }: PriceFormatOptions): FormatValue {
  const formatWhole = getPriceFormat({ currency, intl });
  return (value) =>
    Math.abs(value) < 10
      ? formatWhole(value)
      : intl.formatNumber(Math.round(value), {
          style: 'currency',
          currency,
          notation: 'compact',
          compactDisplay: 'short',
        });
}
