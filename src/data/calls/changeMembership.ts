import { showAtOnce } from '@/data/api/storeCall';
import { storeChange } from '@/data/api/storeChange';
import { checkSeen } from '@/data/api/storeDecision';
import type { Membership } from '@/data/records/membership';
import { MEMBERSHIP_CHANGE } from '@/data/store/actions/memberships';
import { fetchMembershipGet } from './fetchMembershipGet';
import { fetchMembershipUpdate } from './fetchMembershipUpdate';

interface MembershipChange {
  membership: Membership;
  changes: Partial<Membership>;
  /** What the change depends on, as it was seen. */
  seen?: Partial<Membership>;
}

const change = storeChange('membership', fetchMembershipGet, fetchMembershipUpdate);

/** The same as `changeCompany` for a member. */
export const changeMembership = showAtOnce(
  ({ membership: { id: membershipId }, changes }: MembershipChange) => MEMBERSHIP_CHANGE({ membershipId, changes }),
  ({ membership: { id: membershipId }, changes, seen = {} }) =>
    change({ membershipId, changes, check: (current) => checkSeen(seen, current) }),
  ({ membership: { id: membershipId } }) => fetchMembershipGet({ membershipId }),
);
