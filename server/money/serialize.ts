import type { Company } from '@/data/records/company';
import type { Membership } from '@/data/records/membership';
import type { Payer } from '@/data/records/payer';
import { isAdministrator, type RequestContext } from '../access';
import type { Data } from '../data/data';
import { pickFields } from '../records';
import { getInvoiceBalances } from './invoiceBalances';
import { getPayerRef } from './invoices';
import { findDefaultCard } from './paymentMethods';

/** Fields of members and companies that only administrators of their location can read. */
export const fieldsForAdministrators = ['notes', 'stripeCustomer'] as const satisfies (keyof Payer)[];

/** Returns a member or company with their invoice balances and default payment method. */
export function serializePayer<Stored extends Company | Membership>(context: RequestContext, stored: Stored): Stored {
  const { data } = context;
  const payerRef = getPayerRef(stored);
  const card = findDefaultCard(data, payerRef);
  const payer: Stored = {
    ...stored,
    ...getInvoiceBalances(data, payerRef),
    altCurrency: findAltCurrency(data, stored),
    paymentMethod: card && pickFields(card, ['type', 'card', 'bankAccount', 'mask', 'label']),
  };
  if (!isAdministrator(context, stored.organizationRef))
    for (const field of fieldsForAdministrators) delete payer[field];
  return payer;
}

/** The additional currency on the payer's invoices. */
function findAltCurrency({ organizations }: Data, { altCurrencyRef, organizationRef }: Company | Membership) {
  const { altCurrencies = [] } = organizations.find(({ id }) => id === organizationRef) ?? {};
  return altCurrencies.find(({ id }) => id === altCurrencyRef);
}
