import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { User } from '@/data/records/user';
import { getUserFullNameOrDeleted } from '@/data/texts/names';
import { getCommunityMemberOrProfilePathname } from '@/ui/navigation/memberPageLink';

interface CommentAuthor {
  user?: User;
  userRef?: string;
  /** The author's membership at the current location. */
  membershipRef?: string;
}

/** Returns the author of a comment as props for `ActivityComment`. */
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
