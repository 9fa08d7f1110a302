import { hasMembershipInNetwork } from '@/data/access/access';
import type { Organization } from '@/data/records/organization';
import { getRole, isAdministrator, type RequestContext } from '../../access';
import { getGateways } from '../../money/gateways';
import { isCurrent } from '../../records';

/** The Wi-Fi's password is for people who belong to the network. */
export function presentOrganization(asking: RequestContext, stored: Organization): Organization {
  const organization = { ...stored, planSelfSignupAvailable: hasPlanToBuy(asking, stored) };
  const { wifiSSID, wifiPassword, bankDetails, ...open } = organization;
  if (isAdministrator(asking, organization.id)) return organization;
  return hasMembershipInNetwork(getRole(asking, organization.id)) ? { ...open, wifiSSID, wifiPassword } : open;
}

/** One that somebody can pay who comes for the first time. */
function hasPlanToBuy({ data }: RequestContext, organization: Organization): boolean {
  const isPayable = getGateways(data, organization, 'Plan').length > 0;
  return data.plans.some(
    ({ organizationRef, price, selfSignupEnabled, ...plan }) =>
      organizationRef === organization.id && selfSignupEnabled && isCurrent(plan) && (isPayable || !price),
  );
}

/** The location as the records at it name it. */
export function presentOrganizationReference({ data }: RequestContext, organizationRef: string) {
  const organization = data.organizations.find(({ id }) => id === organizationRef);
  return organization && { title: organization.title, timezoneId: organization.timezoneId };
}
