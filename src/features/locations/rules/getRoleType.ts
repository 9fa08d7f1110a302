import { MEMBER_NETWORK_ROLE_TYPE, type RoleType } from '@/data/records/membership';
import type { OrganizationWithMembership } from '@/data/selectors/organizations';

/** Returns the user's role at a location. Undefined if they have no membership in the network. */
export function getRoleType({ membership, isMembershipInNetwork }: OrganizationWithMembership): RoleType | undefined {
  return membership?.roleType ?? (isMembershipInNetwork ? MEMBER_NETWORK_ROLE_TYPE : undefined);
}
