import { isMembershipRoleTypeAdminOrMember } from '@/data/access/access';
import { isSameId } from '@/data/comparison/ids';
import type { Bill } from '@/data/records/bill';
import { type Membership, type NetworkMember, USER_COMPANY_MANAGER } from '@/data/records/membership';
import { type Organization, PRINTERS_INTEGRATION_SINDOH } from '@/data/records/organization';
import { areInvoicesShown } from './areInvoicesShown';

/*
 * Permissions for the pages of the membership area, about the member or their company. They take the result of
 * `useOrganizationContext`. `hasMembershipRoleMembershipAccess` checks who can open the membership area at all.
 */

interface Viewer {
  membership: Membership | NetworkMember | undefined;
}

interface ViewerAtLocation extends Viewer {
  organization: Organization;
}

export const isMembershipUserCreditsPermission = ({ membership }: Viewer) =>
  isMembershipRoleTypeAdminOrMember(membership?.roleType);

/** Nonmembers can have invoices, too, so the user only needs a record at the location. */
export const isMembershipUserBillsMainPermission = ({
  membershipReal,
  organization,
}: {
  membershipReal: Membership | undefined;
  organization: Organization;
}) => Boolean(membershipReal && areInvoicesShown(organization, membershipReal));

export const isMembershipUserPrintedPagesPermission = ({ membership, organization }: ViewerAtLocation) =>
  isMembershipRoleTypeAdminOrMember(membership?.roleType) &&
  organization.printersIntegrationType === PRINTERS_INTEGRATION_SINDOH;

export const isCompanyManager = ({ membership }: Viewer) => membership?.companyPermission === USER_COMPANY_MANAGER;

/** Whether a purchase for a company is paid by the company: the buyer manages it, or founds it with this purchase. */
export const isPayingAsCompany = ({ membership }: Viewer) =>
  !membership?.companyRef || isCompanyManager({ membership });

export const isMembershipCompanySettingsPermission = isCompanyManager;
export const isMembershipCompanyPlanPermission = isCompanyManager;
export const isMembershipCompanyPaymentsPermission = isCompanyManager;

export const isMembershipCompanyBillsMainPermission = isCompanyManager;

/** Whether the user manages the company that pays the invoice. */
export const isBillOfManagedCompany = ({ bill, membership }: Viewer & { bill: Bill }) =>
  isCompanyManager({ membership }) && isSameId(bill.companyRef, membership?.companyRef);

/**
 * Members can open their own invoices, and managers those of their company. `isOwn` is still set for managers after the
 * company was deleted.
 */
export const canViewMembershipBill = ({ bill, membership }: Viewer & { bill: Bill }) =>
  bill.isOwn ||
  (bill.companyRef ? isBillOfManagedCompany({ bill, membership }) : isSameId(bill.membershipRef, membership?.id));
