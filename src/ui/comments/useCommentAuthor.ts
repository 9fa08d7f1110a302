import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { User } from '@/data/records/user';
import { getUserFullNameOrDeleted } from '@/data/texts/names';
import { getCommunityMemberOrProfilePathname } from '@/ui/navigation/memberPageLink';

interface CommentAuthor {
  user?: User;
  userRef?: string;
  /** What they are at the location around. */
  membershipRef?: string;
}

/** Whoever wrote a comment, or did what it tells, as `ActivityComment` shows them. */
export function useCommentAuthor({ user, userRef: userId, membershipRef: membershipId }: CommentAuthor) {
  const intl = useIntl();
  const { isAdmin, organization } = useOrganizationContext();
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
