import type { IntlShape } from 'react-intl';
import { formatBillBalance } from '@/data/money/formatBillBalance';
import type { Company } from '@/data/records/company';
import type { Membership } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import { join } from '@/data/texts/texts';
import { getCancelledBookingsWarning } from '@/features/membership/rules/getCancelledBookingsWarning';
import { getBillBalances } from './getBillBalances';

interface CompanyDeletionOptions {
  intl: IntlShape;
  company: Company;
  /** Whether the members also leave the location. */
  deleteMemberships: boolean;
  members: Membership[];
  organization: Organization;
}

/** Returns the confirmation text for deleting a company, with notes on bookings and open invoices. */
export function getCompanyDeletionText({
  intl,
  company,
  deleteMemberships,
  members,
  organization,
}: CompanyDeletionOptions): string {
  const balances = getBillBalances(company);
  const hasDebts = balances.some((balance) => balance < 0);
  return join([
    deleteMemberships
      ? intl.formatMessage({
          defaultMessage:
            'Are you sure you want to remove the company with its members? If a subscription is assigned, it will be deactivated, and all company members will be removed. The company and its members will become nonmembers.',
        })
      : intl.formatMessage({
          defaultMessage:
            'Are you sure you want to remove the company? If a subscription is assigned, it will be deactivated. The company will become a nonmember, but the company members will remain.',
        }),
    members.length > 0 && getCancelledBookingsWarning(intl, company),
    balances.some(Boolean) &&
      intl.formatMessage(
        { defaultMessage: "The company's open invoices total {amount}." },
        { amount: formatBillBalance({ intl, organization, payer: company, field: 'billBalanceTotal' }) },
      ),
    // The subscription may have charges that aren't on an invoice yet.
    (hasDebts || (company.planPeriod && organization.chargeCardEnabled)) &&
      intl.formatMessage({ defaultMessage: "Make sure the company's final invoices are paid first." }),
  ]);
}
