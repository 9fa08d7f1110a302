import type { Data } from './data/data';
import { findPayer, type InvoicePayer } from './invoices';

/** The cards that a payer keeps for their invoices. The one that is charged by itself comes first. */
export function listCards(data: Data, payer: InvoicePayer) {
  const owner = findPayer(data, payer);
  return data.paymentMethods
    .filter(({ companyRef, userRef }) =>
      payer.companyRef ? companyRef === payer.companyRef : !companyRef && owner && userRef === getUserRef(owner),
    )
    .sort((one, other) => Number(other.isDefault ?? false) - Number(one.isDefault ?? false));
}

const getUserRef = (owner: object) => ('userRef' in owner ? owner.userRef : undefined);
