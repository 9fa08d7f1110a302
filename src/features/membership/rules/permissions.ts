import { isMembershipRoleTypeAdminOrMember } from '@/data/helpers/access';
import { INTEGRATION_CONNECTION_STATUS_CONNECTED } from '@/data/records/integration';
import { type Membership, type NetworkMember, USER_COMPANY_MANAGER } from '@/data/records/membership';
import { type Organization, PRINTERS_INTEGRATION_SINDOH } from '@/data/records/organization';

/*
 * What a member sees of their own affairs at a location, and of their company's. Who may enter at all is for
 * `hasMembershipRoleMembershipAccess` to say. All rules take what `usePlace` gives.
 */

interface Viewer {
  membership: Membership | NetworkMember | undefined;
}

interface ViewerInPlace extends Viewer {
  organization: Organization;
}

export const isMembershipUserCreditsPermission = ({ membership }: Viewer) =>
  isMembershipRoleTypeAdminOrMember(membership?.roleType);

export const isMembershipUserDayPassesPermission = isMembershipUserCreditsPermission;

/** Nonmembers too have invoices: what counts is that there is a record of the viewer at the location. */
export const isMembershipUserBillsMainPermission = ({
  membershipReal,
  organization,
}: {
  membershipReal: Membership | undefined;
  organization: Organization;
}) => Boolean(organization.chargeCardEnabled && membershipReal);

export const isMembershipUserPrintedPagesPermission = ({ membership, organization }: ViewerInPlace) =>
  isMembershipRoleTypeAdminOrMember(membership?.roleType) &&
  organization.printersIntegrationType === PRINTERS_INTEGRATION_SINDOH;

const isCompanyManager = ({ membership }: Viewer) => membership?.companyPermission === USER_COMPANY_MANAGER;

export const isMembershipCompanySettingsPermission = isCompanyManager;
export const isMembershipCompanyPlanPermission = isCompanyManager;
export const isMembershipCompanyPaymentsPermission = isCompanyManager;

export const isMembershipCompanyBillsMainPermission = ({ membership, organization }: ViewerInPlace) =>
  Boolean(organization.chargeCardEnabled) && isCompanyManager({ membership });

/** Only some gateways can keep a payment method. */
export const isMembershipCompanyPaymentMethodsPermission = ({ membership, organization }: ViewerInPlace) =>
  isCompanyManager({ membership }) &&
  [
    organization.fondyConnectionStatus,
    organization.stripeConnectionStatus,
    organization.wayforpayConnectionStatus,
  ].includes(INTEGRATION_CONNECTION_STATUS_CONNECTED);
