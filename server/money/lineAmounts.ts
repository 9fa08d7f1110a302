import { getPriceRoundedToCurrencyFraction, roundSum } from '@/data/money/prices';
import type { BillItem } from '@/data/records/billItem';

export const sumGross = (items: Pick<BillItem, 'grossAmount'>[]) =>
  roundSum(items.reduce((sum, { grossAmount }) => sum + grossAmount, 0));

/** The tax that is in the total of a line. What is given back has as much in it as what was charged. */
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
 * The amounts of a line, in each currency that it has, between two points of its total. All its parts add up to it.
 */
export function splitLineAmounts(line: BillItem, to: number, from = 0): Partial<BillItem> {
  const { altCurrencyCode, altGrossAmount = 0, altTaxAmount, amount = 0, grossAmount } = line;
  const share = (whole: number, until: number) => (grossAmount ? (whole * until) / grossAmount : 0);
  const convert = (whole: number) => {
    const round = (until: number) => getPriceRoundedToCurrencyFraction(share(whole, until), altCurrencyCode ?? '');
    return roundSum(round(to) - round(from));
  };
  const getTax = (until: number) => getTaxAmount({ ...line, grossAmount: until }) ?? 0;
  return {
    amount: roundSum(share(amount, to) - share(amount, from)),
    grossAmount: roundSum(to - from),
    ...(line.taxRate !== undefined && { taxAmount: roundSum(getTax(to) - getTax(from)) }),
    ...(altCurrencyCode && {
      altGrossAmount: convert(altGrossAmount),
      altTaxAmount: altTaxAmount && convert(altTaxAmount),
    }),
  };
}
