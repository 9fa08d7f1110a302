import { isSameId } from '@/data/comparison/ids';
import type { Bill } from '@/data/records/bill';
import { findOrganization } from '../../access';
import type { Data } from '../../data/data';
import type { PayerRef } from '../../money/invoices';
import { listInvoiceManagers } from '../companies/access';
import type { Account } from '../users/data';

/** Receives invoices by email. Without an account, the recipient can't open them in the app. */
type Recipient = Pick<Account, 'email' | 'locale'> & Partial<Account>;

/** Ids of the users responsible for an invoice: its member or the managers of its company. */
export const listPayerUserRefs = (data: Data, { companyRef, membershipRef }: PayerRef) =>
  companyRef
    ? listInvoiceManagers(data, companyRef)
    : data.memberships.filter(({ id }) => isSameId(id, membershipRef)).map(({ userRef }) => userRef);

/** Recipients of an invoice: the users responsible for it, and the company's own email address. */
export function listRecipients(data: Data, { companyRef, membershipRef, organizationRef }: Bill): Recipient[] {
  const payers = listPayerUserRefs(data, { companyRef, membershipRef });
  const accounts = data.accounts.filter(({ email, userRef }) => email && payers.includes(userRef));
  const { email } = data.companies.find(({ id }) => id === companyRef) ?? {};
  const isAdditional = email && !accounts.some((account) => account.email === email);
  return isAdditional ? [...accounts, { email, locale: findOrganization({ data }, organizationRef).locale }] : accounts;
}
