import { isMembershipRoleTypeAdmin } from '@/data/access/access';
import { getSortedByText } from '@/data/comparison/sorting';
import type { Membership } from '@/data/records/membership';
import type { User } from '@/data/records/user';
import { formatUserName } from '@/data/texts/names';

/** Who may take a ticket on: the administrators, and whoever has it already, though they may be none any more. */
export function getAssigneeCandidates(memberships: Membership[], assignee: User | null | undefined): User[] {
  const others = memberships.flatMap(({ roleType, user }) =>
    user && user.id !== assignee?.id && isMembershipRoleTypeAdmin(roleType) ? user : [],
  );
  return getSortedByText(assignee ? [assignee, ...others] : others, formatUserName);
}
