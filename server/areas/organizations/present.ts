import { hasMembershipInNetwork } from '@/data/helpers/access';
import type { Organization } from '@/data/records/organization';
import { type Asking, getRole, isAdministrator } from '../../access';
import { isCurrent } from '../../records';

/** The Wi-Fi's password is for people who belong to the network. */
export function presentOrganization(asking: Asking, stored: Organization): Organization {
  const organization = { ...stored, planSelfSignupAvailable: hasPlanToBuy(asking, stored) };
  const { wifiSSID, wifiPassword, bankDetails, ...open } = organization;
  if (isAdministrator(asking, organization.id)) return organization;
  return hasMembershipInNetwork(getRole(asking, organization.id)) ? { ...open, wifiSSID, wifiPassword } : open;
}

const hasPlanToBuy = ({ data }: Asking, { id }: Organization) =>
  data.plans.some((plan) => plan.organizationRef === id && plan.selfSignupEnabled && isCurrent(plan));

/** The location as the records at it name it. */
export function pickOrganization({ data }: Asking, organizationRef: string) {
  const organization = data.organizations.find(({ id }) => id === organizationRef);
  return organization && { title: organization.title, timezoneId: organization.timezoneId };
}
