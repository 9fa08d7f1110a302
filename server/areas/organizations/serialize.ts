import { hasMembershipInNetwork } from '@/data/access/access';
import type { Organization } from '@/data/records/organization';
import { getRole, isAdministrator, type RequestContext } from '../../access';
import { getGateways } from '../../money/gateways';
import { isNotDeleted } from '../../records';

/** Only members of the network can see the Wi-Fi password, and only administrators the bank details. */
export function serializeOrganization(context: RequestContext, stored: Organization): Organization {
  const organization = { ...stored, planSelfSignupAvailable: hasPlanForSale(context, stored) };
  const { wifiSSID, wifiPassword, bankDetails, ...open } = organization;
  if (isAdministrator(context, organization.id)) return organization;
  return hasMembershipInNetwork(getRole(context, organization.id)) ? { ...open, wifiSSID, wifiPassword } : open;
}

/** Whether new users can buy a plan. Paid plans need a payment gateway. */
function hasPlanForSale({ data }: RequestContext, organization: Organization): boolean {
  const isPayable = getGateways(data, organization, 'Plan').length > 0;
  return data.plans.some(
    ({ organizationRef, price, selfSignupEnabled, ...plan }) =>
      organizationRef === organization.id && selfSignupEnabled && isNotDeleted(plan) && (isPayable || !price),
  );
}

/** Title and time zone of the location, for records that refer to it. */
export function serializeOrganizationReference({ data }: RequestContext, organizationRef: string) {
  const organization = data.organizations.find(({ id }) => id === organizationRef);
  return organization && { title: organization.title, timezoneId: organization.timezoneId };
}
