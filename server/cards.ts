import type { Data } from './data/data';
import { findPayer, type InvoicePayer } from './invoices';
import { listPaymentMethods } from './paymentMethods';

/** What a payer of invoices can be charged with. The one that is charged by itself comes first. */
export function listCards(data: Data, payer: InvoicePayer) {
  const owner = findPayer(data, payer);
  if (!owner) return [];
  const { organizationRef } = owner;
  return 'userRef' in owner
    ? listPaymentMethods(data, { organizationRef, userRef: owner.userRef })
    : listPaymentMethods(data, { organizationRef, companyRef: owner.id });
}
