import { useIntl } from 'react-intl';
import { getUserFullNameOrDeleted } from '@/data/helpers/names';
import { usePlace } from '@/data/hooks/place';
import type { User } from '@/data/records/user';
import { getCommunityMemberOrProfilePathname } from '@/ui/navigation/memberPageLink';

interface Authored {
  user?: User;
  userRef?: string;
  /** What they are at the location around. */
  membershipRef?: string;
}

/** Whoever wrote a comment, or did what it tells, as `ActivityComment` shows them. */
export function useAuthor({ user, userRef: userId, membershipRef: membershipId }: Authored) {
  const intl = useIntl();
  const { isAdmin, organization } = usePlace();
  return {
    userFullName: getUserFullNameOrDeleted({ intl, user }),
    userPhotoUrl: user?.photoUrl,
    userHref: getCommunityMemberOrProfilePathname({
      isAdmin,
      membershipId,
      organizationId: organization.id,
      userId,
    }),
  };
}
