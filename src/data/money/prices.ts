import { defineMessages, type IntlShape } from 'react-intl';
import type { BillItem } from '@/data/records/billItem';
import { getPaymentUnit } from '@/data/records/paymentKinds';
import type { Transaction } from '@/data/records/transaction';
import { formatPlural } from '../texts/plurals';
import { paymentTypeIsBill } from './paymentTypes';

/** The sign of credits, in place of a currency's. */
export const CREDITS_EMOJI = '☆';

interface ChargedPrice {
  credits?: number;
  dayPasses?: number;
  /** As the payer is charged it, with tax. */
  money?: number;
  currencyCode: string;
}

/** A price as somebody is charged it who pays in a given way; nothing for what is free, or has no price in that way. */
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

/** What was paid, in the money, credits or day passes it was paid with; nothing when that isn't known. */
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

/** Takes from a sum what adding and subtracting in floating point left behind: 0.1 + 0.2 is 0.3 again. */
export function roundSum(sum: number): number {
  // Adding 0 makes 0 of -0, which would show as "-€0.00".
  return Number(sum.toFixed(6)) + 0;
}

/** Credits have three decimals at most. */
export function getPriceCredits(credits: number | string): number {
  return Number(Number.parseFloat(String(credits)).toFixed(3));
}

/** The same in every language: "1000.5 ☆". */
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

/** "EUR Euro". */
export const getCurrencyLabel = (intl: IntlShape, currencyCode: string) =>
  `${currencyCode} ${intl.formatDisplayName(currencyCode, { type: 'currency' }) ?? ''}`.trimEnd();

/** "EUR Euro (€)". */
export const getCurrencyLabelWithSymbol = (intl: IntlShape, currencyCode: string) =>
  `${getCurrencyLabel(intl, currencyCode)} (${getCurrencySymbolByCurrencyCode({ currencyCode, intl })})`;

/**
 * Rounds the price as it is written, so that 1.005 becomes 1.01 although the number behind it is a little less. So does
 * a price that was worked out, such as 3 times 0.35 with 10% tax: 1.155 becomes 1.16.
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
