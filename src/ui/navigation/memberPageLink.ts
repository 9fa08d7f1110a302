import { getPageLink } from './getPageLink';

/** The page that tells about a person: administrators get their membership, everybody else their profile. */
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
