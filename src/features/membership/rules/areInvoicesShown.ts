import type { Organization } from '@/data/records/organization';
import type { Payer } from '@/data/records/payer';

/** If a location has turned invoicing off, unpaid invoices can still be viewed and paid. */
export const areInvoicesShown = (
  { chargeCardEnabled }: Organization,
  { billBalanceToPay, billBalanceTotal, billBalancesFormer }: Payer,
) => Boolean(chargeCardEnabled || billBalanceToPay || billBalanceTotal || billBalancesFormer);
