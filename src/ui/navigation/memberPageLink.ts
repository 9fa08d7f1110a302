import { getPageLink } from './getPageLink';

/** Returns the link to a user: the member page for administrators, the profile for everyone else. */
export function getCommunityMemberOrProfilePathname({
  isAdmin,
  membershipId,
  organizationId,
  userId,
}: {
  isAdmin: boolean;
  membershipId?: string | number;
  organizationId?: string;
  userId?: string;
}): string | undefined {
  if (isAdmin && membershipId && organizationId)
    return getPageLink('/suite/organizations/:organizationId/community/users/:membershipSelectedId', {
      organizationId,
      membershipSelectedId: membershipId,
    });
  return userId && getPageLink('/suite/profile/:userId', { userId });
}
