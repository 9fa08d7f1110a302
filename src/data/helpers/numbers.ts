import type { IntlShape } from 'react-intl';
import { isStringTrimmedEmpty } from './texts';

/** Reads what a person typed: the decimal point may be a comma. Nothing when it is no number. */
export function parseNumberFromString(text: string | undefined): number | undefined {
  if (text === undefined || isStringTrimmedEmpty(text)) return undefined;
  const number = Number(text.replaceAll(',', '.'));
  return Number.isFinite(number) ? number : undefined;
}

const format = { maximumFractionDigits: 6 };

/** The rate of a tax, for a text that brings the "%", or of a currency: "5.5", "1490.25". */
export const formatRate = (intl: IntlShape, rate: number) => intl.formatNumber(rate, { ...format, useGrouping: false });

/** "5.5%". Many languages want a blank before the sign. */
export const formatPercent = (intl: IntlShape, percent: number) =>
  intl.formatNumber(percent / 100, { ...format, style: 'percent' });
