import { defineMessages, type IntlShape } from 'react-intl';
import type { BillItem } from '@/data/records/billItem';
import { getPaymentUnit } from '@/data/records/paymentKinds';
import type { Transaction } from '@/data/records/transaction';
import { formatPlural } from '../texts/plurals';
import { paymentTypeIsBill } from './paymentTypes';

/** Symbol of credits. */
export const CREDITS_EMOJI = '☆';

interface ChargedPrice {
  credits?: number;
  dayPasses?: number;
  /** The price including tax. */
  money?: number;
  currencyCode: string;
}

/**
 * Formats the price for a payment type, which decides whether it is in money, credits or day passes. Returns undefined
 * if it is free, or has no price in that unit.
 */
export function formatChargedPrice(
  intl: IntlShape,
  paymentType: string | undefined,
  { currencyCode, ...price }: ChargedPrice,
): string | undefined {
  const unit = getPaymentUnit(paymentType);
  const amount = unit && price[unit];
  if (amount === undefined) return undefined;
  if (unit === 'credits') return formatCredits(amount);
  if (unit === 'dayPasses') return formatDayPasses({ dayPasses: amount, intl });
  return intl.formatNumber(amount, { style: 'currency', currency: currencyCode });
}

/** Formats what was paid, in money, credits or day passes. Returns undefined if that isn't known. */
export function getPaymentPrice({
  billItem,
  intl,
  paymentType,
  transaction: { money, credits, dayPasses } = {},
}: {
  billItem?: Pick<BillItem, 'grossAmount' | 'currencyCode'>;
  intl: IntlShape;
  paymentType?: string;
  transaction?: Transaction;
}): string | undefined {
  const isBilled = paymentTypeIsBill(paymentType);
  const { currencyCode = '' } = (isBilled ? billItem : money) ?? {};
  return formatChargedPrice(intl, paymentType, {
    credits: credits && Math.abs(credits.amount),
    dayPasses: dayPasses && Math.abs(dayPasses.amount),
    money: isBilled ? billItem?.grossAmount : money?.amount,
    currencyCode,
  });
}

/** Removes floating-point errors from a sum: 0.1 + 0.2 is 0.3 again. */
export function roundSum(sum: number): number {
  // Adding 0 turns -0 into 0. Otherwise it would show as "-€0.00".
  return Number(sum.toFixed(6)) + 0;
}

/** Rounds credits to 3 decimals. */
export function getPriceCredits(credits: number | string): number {
  return Number(Number.parseFloat(String(credits)).toFixed(3));
}

/** Formats credits the same way in every language, such as "1000.5 ☆". */
export function formatCredits(credits: number): string {
  return `${getPriceCredits(credits)} ${CREDITS_EMOJI}`;
}

const dayPassPluralForms = defineMessages({
  one: { id: 'number-of-day-pass-one', defaultMessage: '{number} day pass' },
  few: { id: 'number-of-day-passes-few', defaultMessage: '{number} day passes' },
  other: { id: 'number-of-day-passes-other', defaultMessage: '{number} day passes' },
});

export function formatDayPasses({ dayPasses, intl }: { dayPasses: number; intl: IntlShape }): string {
  return formatPlural(intl, dayPasses, dayPassPluralForms);
}

export function getCurrencySymbolByCurrencyCode({
  currencyCode,
  intl,
}: {
  currencyCode: string;
  intl: IntlShape;
}): string | undefined {
  return intl
    .formatNumberToParts(0, { style: 'currency', currency: currencyCode, currencyDisplay: 'narrowSymbol' })
    .find(({ type }) => type === 'currency')?.value;
}

/** Returns a label such as "EUR Euro". */
export const getCurrencyLabel = (intl: IntlShape, currencyCode: string) =>
  `${currencyCode} ${intl.formatDisplayName(currencyCode, { type: 'currency' }) ?? ''}`.trimEnd();

/** Returns a label such as "EUR Euro (€)". */
export const getCurrencyLabelWithSymbol = (intl: IntlShape, currencyCode: string) =>
  `${getCurrencyLabel(intl, currencyCode)} (${getCurrencySymbolByCurrencyCode({ currencyCode, intl })})`;

/**
 * Rounds a price to the decimals of its currency. Ignores floating-point errors: 1.005 becomes 1.01, although it is
 * stored as slightly less.
 */
export function getPriceRoundedToCurrencyFraction(price: number, currencyCode: string): number {
  const currency = new Intl.NumberFormat('en', { style: 'currency', currency: currencyCode });
  const { maximumFractionDigits = 0 } = currency.resolvedOptions();
  return shiftDecimalPoint(
    Math.round(shiftDecimalPoint(roundSum(price), maximumFractionDigits)),
    -maximumFractionDigits,
  );
}

function shiftDecimalPoint(number: number, digits: number): number {
  const [decimal, exponent = 0] = String(number).split('e');
  return Number(`${decimal}e${Number(exponent) + digits}`);
}
