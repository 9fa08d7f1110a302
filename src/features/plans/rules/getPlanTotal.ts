import type { IntlShape } from 'react-intl';
import { roundSum } from '@/data/money/prices';
import { getPriceWithTaxes } from '@/data/money/taxes';
import type { AltCurrency } from '@/data/records/altCurrency';
import type { Organization } from '@/data/records/organization';
import type { PlanAddon } from '@/data/records/planAddon';
import { formatRate, parseNumberFromString } from '@/data/texts/numbers';

interface PlanTotalOptions extends Partial<Pick<Organization, 'taxEnabled' | 'taxIsInclusive' | 'taxRate'>> {
  /** Currency of the subscriber's invoices, if it isn't the location's currency. */
  altCurrency?: Pick<AltCurrency, 'currencyCode' | 'exchangeRate'>;
  currencyCode: string;
  intl: IntlShape;
  planAddons: PlanAddon[];
  /** As typed by the user. */
  planPrice: string;
  /** Whether subscriptions are never charged, because the location has turned invoicing off. */
  isNeverInvoiced?: boolean;
  /** Says when the price applies, if it is a change to a running subscription. */
  textChange?: string;
}

/** Returns the footer for the price in a subscription form: the total price, when it applies and how it is invoiced. */
export function getPlanTotal(typed: PlanTotalOptions): string | undefined {
  return [formatPlanTotal(typed), getInvoiceNote(typed)].filter(Boolean).join('\n') || undefined;
}

function formatPlanTotal({
  currencyCode,
  intl,
  planAddons,
  planPrice,
  textChange,
  ...tax
}: PlanTotalOptions): string | undefined {
  const price = parseNumberFromString(planPrice);
  if (price === undefined) return undefined;
  if (planAddons.length === 0) return textChange;

  const sum = roundSum(planAddons.reduce((total, { amount }) => total + amount, price));
  const priceLabel = intl.formatNumber(sum, { style: 'currency', currency: currencyCode });
  const total = intl.formatMessage(
    { defaultMessage: 'The total price is {price}' },
    { price: getPriceWithTaxes({ ...tax, intl, priceLabel }) },
  );
  return textChange ? `${total} ${textChange}` : total;
}

function getInvoiceNote(typed: PlanTotalOptions): string | undefined {
  const { altCurrency, currencyCode: baseCurrencyCode, intl, isNeverInvoiced } = typed;
  if (isNeverInvoiced)
    return intl.formatMessage({
      defaultMessage: 'Nothing will be invoiced because invoicing is disabled in this location.',
    });
  if (!altCurrency) return undefined;
  const { currencyCode, exchangeRate } = altCurrency;
  return intl.formatMessage(
    {
      defaultMessage:
        'Amounts are converted into the selected currency when an invoice is issued. Exchange rate: {exchangeRate} {currencyCode}/{baseCurrencyCode}.',
    },
    { baseCurrencyCode, currencyCode, exchangeRate: formatRate(intl, exchangeRate) },
  );
}
