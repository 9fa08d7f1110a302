import { isSameId } from '@/data/comparison/ids';
import type { Bill } from '@/data/records/bill';
import { findOrganization } from '../../access';
import type { Data } from '../../data/data';
import type { InvoicePayer } from '../../money/invoices';
import { listInvoiceManagers } from '../companies/access';
import type { Account } from '../users/data';

/** An address to which invoices are sent. Who has no account can't look at them in the app. */
type Recipient = Pick<Account, 'email' | 'locale'> & Partial<Account>;

/** Who has to see to an invoice: the member whom it names, or the managers of the company. */
export const listBillPayers = (data: Data, { companyRef, membershipRef }: InvoicePayer) =>
  companyRef
    ? listInvoiceManagers(data, companyRef)
    : data.memberships.filter(({ id }) => isSameId(id, membershipRef)).map(({ userRef }) => userRef);

/** Who hears of an invoice: they, and the company's own address. */
export function listRecipients(data: Data, { companyRef, membershipRef, organizationRef }: Bill): Recipient[] {
  const payers = listBillPayers(data, { companyRef, membershipRef });
  const accounts = data.accounts.filter(({ email, userRef }) => email && payers.includes(userRef));
  const { email } = data.companies.find(({ id }) => id === companyRef) ?? {};
  const isAdditional = email && !accounts.some((account) => account.email === email);
  return isAdditional ? [...accounts, { email, locale: findOrganization({ data }, organizationRef).locale }] : accounts;
}
