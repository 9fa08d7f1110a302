import type { Membership } from '@/data/records/membership';
import { type Asking, isAdministrator } from '../../access';
import { getInvoiceBalances } from '../../money/invoices';
import { withAltCurrency } from '../../money/payers';
import { findDefaultMethod } from '../../money/paymentMethods';
import { presentUser } from '../../people';
import { pickFields } from '../../records';
import { pickCompany } from '../companies/present';

const membershipFieldsForOthers = [
  'id',
  'type',
  'userRef',
  'organizationRef',
  'companyRef',
  'companyPermission',
  'roleType',
  'isSupportManager',
  'createDate',
] as const satisfies readonly (keyof Membership)[];

export function presentMembership(asking: Asking, stored: Membership): Membership {
  const { organizationRef, userRef } = stored;
  const account = asking.data.accounts.find((each) => each.userRef === userRef);
  const membership = {
    // Everybody agrees to the terms at first.
    isActivated: account?.termsConsentDate !== undefined,
    ...withAltCurrency(asking.data, stored),
    ...getInvoiceBalances(asking.data, { membershipRef: String(stored.id) }),
    paymentMethod: findDefaultMethod(asking.data, { organizationRef, userRef }),
  };
  const isOwn = userRef === asking.viewer?.userRef;
  const { notes, stripeCustomer, ...own } = membership;
  return {
    ...(isAdministrator(asking, membership.organizationRef)
      ? membership
      : isOwn
        ? own
        : (pickFields(membership, membershipFieldsForOthers) as Membership)),
    user: presentUser(asking, membership.userRef),
    company: pickCompany(asking, membership.companyRef),
  };
}
