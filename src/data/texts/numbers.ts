import type { IntlShape } from 'react-intl';
import { isStringTrimmedEmpty } from './texts';

/**
 * Parses a number in the state of a form, where its format doesn't depend on the language. Returns undefined for any
 * other text.
 */
export function parseNumberFromString(text: string | undefined): number | undefined {
  if (text === undefined || isStringTrimmedEmpty(text)) return undefined;
  const number = Number(text);
  return Number.isFinite(number) ? number : undefined;
}

/** Converts a number for the state of a form. Returns an empty text if there is no number. */
export const getNumberInputText = (number: number | null | undefined) =>
  typeof number === 'number' ? String(number) : '';

const getDecimalSeparator = (intl: IntlShape) =>
  intl.formatNumberToParts(0.5).find(({ type }) => type === 'decimal')?.value ?? '.';

/**
 * Formats a number from the state of a form for its text field. Omits thousands separators, because they would be wrong
 * while the user edits the number.
 */
export const formatNumberInput = (intl: IntlShape, text: string) =>
  parseNumberFromString(text) === undefined ? text : text.replace('.', getDecimalSeparator(intl));

/** Unit before or after an amount: "€", "US$", "EUR", "kr", "%", "☆". */
const unitPattern = String.raw`(?:[%☆]|\p{L}{0,3}\p{Sc}\p{L}{0,2}|[A-Z]{3,4}|\p{L}{1,2}|lei)?`;
const leadingUnitPattern = new RegExp(`^(-?) ?${unitPattern} ?`, 'u');
const trailingUnitPattern = new RegExp(` ?${unitPattern}$`, 'u');

/** Number with thousands separators, such as "1,234.50". */
const groupedNumberPattern = /^-?[1-9]\d{0,2}([ .,])\d{3}(?:\1\d{3})*(?:(?!\1)[.,]\d*)?$/;
/** "1,500" is 1.5 in some languages. */
const ambiguousThousandsPattern = /^-?\d{1,3}[.,]\d{3}$/;

/**
 * Parses a number that the user has typed, and returns it for the state of the form. Returns any other text unchanged.
 * In an ambiguous number such as "1,500", the comma separates thousands, unless it is the language's decimal separator.
 * In rates, it always separates decimals, because they have more of them.
 */
export function normalizeNumberInput(intl: IntlShape, text: string, { isRate = false } = {}): string {
  const amount = text
    .replace(/\p{Cf}/gu, '')
    .replace(/\s+/g, ' ')
    .replaceAll('−', '-')
    .trim()
    .replace(trailingUnitPattern, '')
    .replace(leadingUnitPattern, '$1');
  const separator = groupedNumberPattern.exec(amount)?.[1] ?? '';
  const isDecimalSign = ambiguousThousandsPattern.test(amount) && (isRate || separator === getDecimalSeparator(intl));
  const number = parseNumberFromString((isDecimalSign ? amount : amount.replaceAll(separator, '')).replace(',', '.'));
  return number === undefined ? text : String(number);
}

const format = { maximumFractionDigits: 6 };

/** Formats a rate without "%", such as 5.5 for a tax or 1490.25 for a currency. */
export const formatRate = (intl: IntlShape, rate: number) => intl.formatNumber(rate, { ...format, useGrouping: false });

/** Formats a percentage, such as "5.5%". Many languages have a space before "%". */
export const formatPercent = (intl: IntlShape, percent: number) =>
  intl.formatNumber(percent / 100, { ...format, style: 'percent' });
