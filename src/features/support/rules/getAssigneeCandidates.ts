import { isMembershipRoleTypeAdmin } from '@/data/helpers/access';
import { formatUserName } from '@/data/helpers/names';
import { getSortedByText } from '@/data/helpers/sorting';
import type { Membership } from '@/data/records/membership';
import type { User } from '@/data/records/user';

/** Who may take a ticket on: the administrators, and whoever has it already, though they may be none any more. */
export function getAssigneeCandidates(memberships: Membership[], assignee: User | null | undefined): User[] {
  const others = memberships.flatMap(({ roleType, user }) =>
    user && user.id !== assignee?.id && isMembershipRoleTypeAdmin(roleType) ? user : [],
  );
  return getSortedByText(assignee ? [assignee, ...others] : others, formatUserName);
}
