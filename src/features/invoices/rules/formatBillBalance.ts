import type { IntlShape } from 'react-intl';
import type { Organization } from '@/data/records/organization';
import type { Payer } from '@/data/records/payer';

interface BillBalance {
  intl: IntlShape;
  organization: Pick<Organization, 'currencyCode'>;
  payer: Payer;
  /** Administrators look at all that is coming, payers at what is due. */
  field: 'billBalanceToPay' | 'billBalanceTotal';
  /** Of what somebody owes, which is below 0, lists show the amount alone. */
  getShown?: (balance: number) => number;
}

/** What the invoices of somebody come to: "€119.00", or "€119.00 + $2.98" where the location was once paid otherwise. */
export function formatBillBalance({
  intl,
  organization: { currencyCode },
  payer,
  field,
  getShown = Math.abs,
}: BillBalance): string {
  const former = (payer.billBalancesFormer ?? []).filter((balance) => balance[field]);
  const current = { ...payer, currencyCode };
  return (payer[field] || former.length === 0 ? [current, ...former] : former)
    .map((balance) =>
      intl.formatNumber(getShown(balance[field] ?? 0), { style: 'currency', currency: balance.currencyCode }),
    )
    .join(' + ');
}
