import { MEMBER_NETWORK_ROLE_TYPE, type RoleType } from '@/data/records/membership';
import type { OrganizationMy } from '@/data/selectors/organizations';

/** What the user is to one of their locations. People without any membership in the network have no role. */
export function getRoleType({ membership, isMembershipInNetwork }: OrganizationMy): RoleType | undefined {
  return membership?.roleType ?? (isMembershipInNetwork ? MEMBER_NETWORK_ROLE_TYPE : undefined);
}
