import type { IntlShape } from 'react-intl';
import type { Organization } from '@/data/records/organization';
import type { Payer } from '@/data/records/payer';

interface BillBalanceOptions {
  intl: IntlShape;
  organization: Pick<Organization, 'currencyCode'>;
  payer: Payer;
  /** Admins see the total, and payers only the part that is due. */
  field: 'billBalanceToPay' | 'billBalanceTotal';
}

/**
 * Formats the balance of a payer's invoices, such as "€119.00". Adds balances in former currencies of the location:
 * "€119.00 + $2.98". An amount that the location owes the payer is negative: "-€24.00".
 */
export function formatBillBalance({ intl, organization: { currencyCode }, payer, field }: BillBalanceOptions): string {
  const balances = Object.entries({ [currencyCode]: payer, ...payer.billBalancesFormer });
  const owed = balances.filter(([, { [field]: balance }]) => balance);
  return (owed.length > 0 ? owed : balances.slice(0, 1))
    .map(([currency, { [field]: balance = 0 }]) =>
      // Debts are negative in the API.
      intl.formatNumber(-balance + 0, { style: 'currency', currency }),
    )
    .join(' + ');
}
