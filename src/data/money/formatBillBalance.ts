import type { IntlShape } from 'react-intl';
import type { Organization } from '@/data/records/organization';
import type { Payer } from '@/data/records/payer';

interface BillBalance {
  intl: IntlShape;
  organization: Pick<Organization, 'currencyCode'>;
  payer: Payer;
  /** Administrators look at all that is coming, payers at what is due. */
  field: 'billBalanceToPay' | 'billBalanceTotal';
}

/**
 * What the invoices of somebody come to: "€119.00", or "€119.00 + $2.98" where the location was once paid otherwise,
 * and "-€24.00" where that is owed to them.
 */
export function formatBillBalance({ intl, organization: { currencyCode }, payer, field }: BillBalance): string {
  const balances = Object.entries({ [currencyCode]: payer, ...payer.billBalancesFormer });
  const owed = balances.filter(([, { [field]: balance }]) => balance);
  return (owed.length > 0 ? owed : balances.slice(0, 1))
    .map(([currency, { [field]: balance = 0 }]) =>
      // What somebody owes is below 0.
      intl.formatNumber(-balance + 0, { style: 'currency', currency }),
    )
    .join(' + ');
}
