import type { IntlShape } from 'react-intl';

export type Format = (value: number) => string;

interface Price {
  currency: string;
  intl: IntlShape;
}

export const getNumberFormat =
  ({ intl }: { intl: IntlShape }): Format =>
  (value) =>
    intl.formatNumber(value, { maximumFractionDigits: 1 });

export const getPriceFormat =
  ({ currency, intl }: Price): Format =>
  (value) =>
    intl.formatNumber(value, { style: 'currency', currency, minimumFractionDigits: 0 });

/** "€12K". */
export const getPriceShortFormat =
  ({ currency, intl }: Price): Format =>
  (value) =>
    intl.formatNumber(value < 10 ? value : Math.round(value), {
      style: 'currency',
      currency,
      notation: 'compact',
      compactDisplay: 'short',
      minimumFractionDigits: 0,
    });
