import { isMembershipRoleTypeAdmin } from '@/data/access/access';
import { getSortedByText } from '@/data/comparison/sorting';
import type { Membership } from '@/data/records/membership';
import type { User } from '@/data/records/user';
import { formatUserName } from '@/data/texts/names';

/**
 * Returns the users who can be assigned to a ticket: the administrators, and the current assignee, even if they are no
 * longer an administrator.
 */
export function getAssigneeCandidates(memberships: Membership[], assignee: User | null | undefined): User[] {
  const others = memberships.flatMap(({ roleType, user }) =>
    user && user.id !== assignee?.id && isMembershipRoleTypeAdmin(roleType) ? user : [],
  );
  return getSortedByText(assignee ? [assignee, ...others] : others, formatUserName);
}
