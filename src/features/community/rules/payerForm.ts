import type { AltCurrency } from '@/data/records/altCurrency';
import type { Organization } from '@/data/records/organization';
import type { Payer } from '@/data/records/payer';

/** How a company or a member is invoiced, as a form holds it. */
export interface PayerValues {
  billingAddress: string;
  billAutoFinalize: boolean;
  billAutoPay: boolean;
  isAltCurrencyEnabled: boolean;
  altCurrencyId: string;
}

/** The currencies to choose from: those of the location, and one that it has given up but the payer still has. */
export function getAltCurrencies({ altCurrencies = [] }: Organization, { altCurrency }: Payer): AltCurrency[] {
  if (!altCurrency || altCurrencies.some(({ id }) => id === altCurrency.id)) return altCurrencies;
  return [...altCurrencies, altCurrency];
}

export const getPayerValues = (payer: Payer, organization: Organization): PayerValues => ({
  billingAddress: payer.billingAddress ?? '',
  billAutoFinalize: payer.billAutoFinalize ?? false,
  billAutoPay: payer.billAutoPay ?? false,
  isAltCurrencyEnabled: Boolean(payer.altCurrencyRef),
  altCurrencyId: payer.altCurrencyRef ?? organization.altCurrencies?.[0]?.id ?? '',
});

/** What is saved: nothing about invoices at a location that writes none. */
export const getPayerChanges = (
  { billingAddress, billAutoFinalize, billAutoPay, isAltCurrencyEnabled, altCurrencyId }: PayerValues,
  { chargeCardEnabled }: Organization,
): Payer => ({
  billingAddress,
  ...(chargeCardEnabled && {
    billAutoFinalize,
    billAutoPay,
    altCurrencyRef: isAltCurrencyEnabled ? altCurrencyId : null,
  }),
});
