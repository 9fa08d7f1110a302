import type { IntlShape } from 'react-intl';
import { isStringTrimmedEmpty } from './texts';

/** Reads the number that a form holds: a number as a text, whatever the language. Nothing when it is none. */
export function parseNumberFromString(text: string | undefined): number | undefined {
  if (text === undefined || isStringTrimmedEmpty(text)) return undefined;
  const number = Number(text);
  return Number.isFinite(number) ? number : undefined;
}

const getDecimalSeparator = (intl: IntlShape) =>
  intl.formatNumberToParts(0.5).find(({ type }) => type === 'decimal')?.value ?? '.';

/** Writes the number of a form as its field shows it. Without signs between the thousands, it stays right while it is edited. */
export const formatNumberInput = (intl: IntlShape, text: string) =>
  parseNumberFromString(text) === undefined ? text : text.replace('.', getDecimalSeparator(intl));

/** What may stand before or behind an amount: "€", "US$", "EUR", "kr", "%", "☆". */
const unit = String.raw`(?:[%☆]|\p{L}{0,3}\p{Sc}\p{L}{0,2}|[A-Z]{3,4}|\p{L}{1,2}|lei)?`;
const leadingUnit = new RegExp(`^(-?) ?${unit} ?`, 'u');
const trailingUnit = new RegExp(` ?${unit}$`, 'u');

/** "1,234.50": a sign between all thousands, and another one before the decimals. */
const grouped = /^-?[1-9]\d{0,2}([ .,])\d{3}(?:\1\d{3})*(?:(?!\1)[.,]\d*)?$/;
/** "1,500" is one and a half in some languages. */
const ambiguousThousands = /^-?\d{1,3}[.,]\d{3}$/;

/**
 * Reads an amount as people write it, for the form that holds it; what is no number stays as it is. Where a single sign
 * may separate thousands, it does unless it is the language's decimal sign, and never in rates, which have more decimals.
 */
export function parseNumberInput(intl: IntlShape, text: string, { isRate = false } = {}): string {
  const amount = text
    .replace(/\p{Cf}/gu, '')
    .replace(/\s+/g, ' ')
    .replaceAll('−', '-')
    .trim()
    .replace(trailingUnit, '')
    .replace(leadingUnit, '$1');
  const separator = grouped.exec(amount)?.[1] ?? '';
  const isDecimalSign = ambiguousThousands.test(amount) && (isRate || separator === getDecimalSeparator(intl));
  const number = parseNumberFromString((isDecimalSign ? amount : amount.replaceAll(separator, '')).replace(',', '.'));
  return number === undefined ? text : String(number);
}

const format = { maximumFractionDigits: 6 };

/** The rate of a tax, for a text that brings the "%", or of a currency: "5.5", "1490.25". */
export const formatRate = (intl: IntlShape, rate: number) => intl.formatNumber(rate, { ...format, useGrouping: false });

/** "5.5%". Many languages want a blank before the sign. */
export const formatPercent = (intl: IntlShape, percent: number) =>
  intl.formatNumber(percent / 100, { ...format, style: 'percent' });
