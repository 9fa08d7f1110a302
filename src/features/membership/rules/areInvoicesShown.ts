import type { Organization } from '@/data/records/organization';
import type { Payer } from '@/data/records/payer';

/** Where a location has turned invoicing off, what is still open can be seen and paid all the same. */
export const areInvoicesShown = (
  { chargeCardEnabled }: Organization,
  { billBalanceToPay, billBalanceTotal, billBalancesFormer }: Payer,
) => Boolean(chargeCardEnabled || billBalanceToPay || billBalanceTotal || billBalancesFormer);
