import type { AltCurrency } from '@/data/records/altCurrency';
import type { Organization } from '@/data/records/organization';
import type { Payer } from '@/data/records/payer';

/** Form values of the invoice settings of a company or member. */
export interface PayerValues {
  billingAddress: string;
  billAutoFinalize: boolean;
  billAutoPay: boolean;
  isAltCurrencyEnabled: boolean;
  altCurrencyId: string;
}

/**
 * Returns the currencies of the location. Includes a currency that was removed there, but is still set for the payer.
 */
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

/** Returns the fields to save. Omits the invoice settings if the location issues no invoices. */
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
