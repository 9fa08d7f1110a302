import type { Data } from '../data/data';
import { findPayer, type InvoicePayer } from './invoices';
import { listPaymentMethods } from './paymentMethods';

/** What a payer of invoices can be charged with. */
export function listCards(data: Data, payer: InvoicePayer) {
  const owner = findPayer(data, payer);
  if (!owner) return [];
  const { organizationRef } = owner;
  return 'userRef' in owner
    ? listPaymentMethods(data, { organizationRef, userRef: owner.userRef })
    : listPaymentMethods(data, { organizationRef, companyRef: owner.id });
}

/** The one that is charged by itself. */
export const findDefaultCard = (data: Data, payer: InvoicePayer) =>
  listCards(data, payer).find(({ isDefault }) => isDefault);
