import type { IntlShape } from 'react-intl';
import { roundSum } from '@/data/money/prices';
import type { BillItem } from '@/data/records/billItem';
import { formatPercent } from '@/data/texts/numbers';
import { formatAmount } from './formatAmount';

type AmountField = 'altGrossAmount' | 'altTaxAmount' | 'grossAmount' | 'taxAmount';

type TaxedItem = Pick<BillItem, 'altCurrencyCode' | 'currencyCode' | 'taxRate'> & { [Name in AmountField]?: number };

/** Returns a table with the totals of an invoice, one row for each tax rate. Without taxes, it has no rows. */
export function getTaxTable(intl: IntlShape, billItems: TaxedItem[]): { head: string[]; rows: string[][] } {
  const isTaxed = billItems.some(({ taxRate }) => typeof taxRate === 'number');
  const rates = new Set(isTaxed ? billItems.map(({ taxRate }) => taxRate ?? 0) : []);
  return {
    head: [
      intl.formatMessage({ defaultMessage: 'Tax Rate' }),
      intl.formatMessage({ defaultMessage: 'Net' }),
      intl.formatMessage({ defaultMessage: 'Tax' }),
      intl.formatMessage({ defaultMessage: 'Gross' }),
    ],
    rows: [...rates]
      .sort((one, other) => one - other)
      .map((rate) => {
        const items = billItems.filter(({ taxRate }) => (taxRate ?? 0) === rate);
        const sum = (name: AmountField) => items.reduce((total, item) => total + (item[name] ?? 0), 0);
        const { altCurrencyCode, currencyCode = '' } = items[0] ?? {};
        const format = (amount: number, altAmount: number) =>
          formatAmount({
            altAmount: roundSum(altAmount),
            altCurrencyCode,
            amount: roundSum(amount),
            currencyCode,
            intl,
          });
        return [
          formatPercent(intl, rate),
          format(sum('grossAmount') - sum('taxAmount'), sum('altGrossAmount') - sum('altTaxAmount')),
          format(sum('taxAmount'), sum('altTaxAmount')),
          format(sum('grossAmount'), sum('altGrossAmount')),
        ];
      }),
  };
}
