import type { Bill } from '@/data/records/bill';
import { USER_COMPANY_MANAGER } from '@/data/records/membership';
import { findOrganization } from '../../access';
import type { Data } from '../../data/data';
import type { Account } from '../users/data';

/** An address to which invoices are sent. Who has no account can't look at them in the app. */
type Recipient = Pick<Account, 'email' | 'locale'> & Partial<Account>;

/** Who hears of an invoice: the member whom it names, or the managers of the company and its own address. */
export function listRecipients(data: Data, { companyRef, membershipRef, organizationRef }: Bill): Recipient[] {
  const payers = data.memberships.filter((membership) =>
    companyRef
      ? membership.companyRef === companyRef && membership.companyPermission === USER_COMPANY_MANAGER
      : String(membership.id) === String(membershipRef),
  );
  const accounts = data.accounts.filter(
    ({ email, userRef }) => email && payers.some((payer) => payer.userRef === userRef),
  );
  const { email } = data.companies.find(({ id }) => id === companyRef) ?? {};
  const isAdditional = email && !accounts.some((account) => account.email === email);
  return isAdditional ? [...accounts, { email, locale: findOrganization({ data }, organizationRef).locale }] : accounts;
}
