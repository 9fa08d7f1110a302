import { isMembershipRoleTypeAdminOrMember } from '@/data/access/access';
import { isSameId } from '@/data/comparison/ids';
import type { Bill } from '@/data/records/bill';
import { type Membership, type NetworkMember, USER_COMPANY_MANAGER } from '@/data/records/membership';
import { type Organization, PRINTERS_INTEGRATION_SINDOH } from '@/data/records/organization';
import { areInvoicesShown } from './areInvoicesShown';

/*
 * What a member sees of their own affairs at a location, and of their company's. Who may enter at all is for
 * `hasMembershipRoleMembershipAccess` to say. All rules take what `useOrganizationContext` gives.
 */

interface Viewer {
  membership: Membership | NetworkMember | undefined;
}

interface ViewerAtLocation extends Viewer {
  organization: Organization;
}

export const isMembershipUserCreditsPermission = ({ membership }: Viewer) =>
  isMembershipRoleTypeAdminOrMember(membership?.roleType);

/** Nonmembers too have invoices: what counts is that there is a record of the viewer at the location. */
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

/** What somebody buys for a company is paid with its money if they manage it. Without one they are going to found it. */
export const isPayingAsCompany = ({ membership }: Viewer) =>
  !membership?.companyRef || isCompanyManager({ membership });

export const isMembershipCompanySettingsPermission = isCompanyManager;
export const isMembershipCompanyPlanPermission = isCompanyManager;
export const isMembershipCompanyPaymentsPermission = isCompanyManager;

export const isMembershipCompanyBillsMainPermission = isCompanyManager;

/** Whether an invoice is one of the company that somebody manages. */
export const isBillOfManagedCompany = ({ bill, membership }: Viewer & { bill: Bill }) =>
  isCompanyManager({ membership }) && isSameId(bill.companyRef, membership?.companyRef);

/** An invoice is there for the member whom it names, or for the managers of the company, also once that is deleted. */
export const isMembershipBillPermission = ({ bill, membership }: Viewer & { bill: Bill }) =>
  bill.isOwn ||
  (bill.companyRef ? isBillOfManagedCompany({ bill, membership }) : isSameId(bill.membershipRef, membership?.id));
