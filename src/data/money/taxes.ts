import type { IntlShape } from 'react-intl';
import { roundSum } from '@/data/money/prices';
import { formatRate } from '@/data/texts/numbers';

interface Tax {
  taxEnabled?: boolean;
  taxIsInclusive?: boolean;
  /** In percent. */
  taxRate?: number;
}

const isTaxAddedToPrice = ({ taxEnabled, taxIsInclusive }: Tax) => Boolean(taxEnabled) && !taxIsInclusive;

export function getGrossPrice({ price, ...tax }: Tax & { price: number }): number {
  // Without `roundSum`, €4.50 with 19% tax would show as €5.35, but €5.36 is charged.
  return isTaxAddedToPrice(tax) ? roundSum(price * (1 + (tax.taxRate ?? 0) / 100)) : price;
}

/** Adds the tax rate to the label of a price without tax, such as "€10.00 (excl. 19% tax)". */
export function getPriceWithTaxes({ intl, priceLabel, ...tax }: Tax & { intl: IntlShape; priceLabel: string }): string {
  if (!isTaxAddedToPrice(tax) || !tax.taxRate) return priceLabel;
  return intl.formatMessage(
    { defaultMessage: '{priceLabel} (excl. {taxRate}% tax)' },
    { priceLabel, taxRate: formatRate(intl, tax.taxRate) },
  );
}

/** Help text of price fields, for admins who enter prices without tax. */
export function getTaxNotice({
  customTaxEnabled = false,
  intl,
  organization,
}: {
  /** Whether the item has its own tax rate. */
  customTaxEnabled?: boolean;
  intl: IntlShape;
  organization: Tax;
}): string | undefined {
  const { taxRate = 0 } = organization;
  if (!isTaxAddedToPrice(organization)) return undefined;
  if (customTaxEnabled) return intl.formatMessage({ defaultMessage: 'The price excludes the tax.' });
  return taxRate > 0
    ? intl.formatMessage(
        { defaultMessage: 'The price excludes {taxRate}% tax.' },
        { taxRate: formatRate(intl, taxRate) },
      )
    : undefined;
}
