import type { IntlShape } from 'react-intl';
import { getCurrencySymbolByCurrencyCode } from '@/data/money/prices';
import { formatPlural } from '@/data/texts/plurals';
import type { ValueUnit } from './metrics';
import { unitPluralForms } from './unitPluralForms';

interface FormatValueOptions {
  currencyCode: string;
  intl: IntlShape;
  unit: ValueUnit;
  /** Undefined if the value is unknown. */
  value: number | undefined;
}

/** Formats a value, and the word or symbol after it. */
export function formatValueAndUnit({ currencyCode, intl, unit, value }: FormatValueOptions): {
  value: string;
  word: string;
} {
  const format = (digits: number | undefined) =>
    value === undefined ? '' : intl.formatNumber(value, { maximumFractionDigits: digits });
  if (unit === 'percent') return { value: format(0), word: '%' };
  if (unit === 'currency')
    return {
      value: format(
        new Intl.NumberFormat('en', { style: 'currency', currency: currencyCode }).resolvedOptions()
          .maximumFractionDigits,
      ),
      word: getCurrencySymbolByCurrencyCode({ currencyCode, intl }) ?? currencyCode,
    };
  const word =
    typeof unit === 'string'
      ? formatPlural(intl, value ?? Number.NaN, unitPluralForms[unit])
      : intl.formatMessage(unit);
  return { value: format(undefined), word };
}
