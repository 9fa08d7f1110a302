import { getPriceRoundedToCurrencyFraction, roundSum } from '@/data/money/prices';
import type { BillItem } from '@/data/records/billItem';

export const sumGross = (items: Pick<BillItem, 'grossAmount'>[]) =>
  roundSum(items.reduce((sum, { grossAmount }) => sum + grossAmount, 0));

/** Returns the tax included in the total of a line. Refunds are negative, and include as much tax as the charge. */
export function getTaxAmount({
  currencyCode,
  grossAmount,
  taxRate,
}: Pick<BillItem, 'currencyCode' | 'grossAmount' | 'taxRate'>): number | undefined {
  if (taxRate === undefined) return undefined;
  const taxAmount = Math.abs(grossAmount) - Math.abs(grossAmount) / (1 + taxRate / 100);
  return Math.sign(grossAmount) * getPriceRoundedToCurrencyFraction(taxAmount, currencyCode);
}

/**
 * Returns the amounts of a part of a line, in each of its currencies. The part is a range of the line's total. The
 * rounded amounts of all parts add up to those of the line.
 */
export function getPartialLineAmounts(line: BillItem, to: number, from = 0): Partial<BillItem> {
  const { altCurrencyCode, altGrossAmount = 0, amount = 0, currencyCode, grossAmount, taxRate } = line;
  const share = (whole: number, until: number) => (grossAmount ? (whole * until) / grossAmount : 0);
  const getTax = (code: string, end: number, start: number) => {
    const getTaxUntil = (until: number) => getTaxAmount({ currencyCode: code, grossAmount: until, taxRate }) ?? 0;
    return taxRate === undefined ? undefined : roundSum(getTaxUntil(end) - getTaxUntil(start));
  };
  const amounts = {
    amount: roundSum(share(amount, to) - share(amount, from)),
    grossAmount: roundSum(to - from),
    taxAmount: getTax(currencyCode, to, from),
  };
  if (!altCurrencyCode) return amounts;
  const convert = (until: number) => getPriceRoundedToCurrencyFraction(share(altGrossAmount, until), altCurrencyCode);
  return {
    ...amounts,
    altGrossAmount: roundSum(convert(to) - convert(from)),
    altTaxAmount: getTax(altCurrencyCode, convert(to), convert(from)),
  };
}
