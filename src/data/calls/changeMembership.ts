import { showAtOnce } from '@/data/api/storeCall';
import { storeChange } from '@/data/api/storeChange';
import type { Membership } from '@/data/records/membership';
import { MEMBERSHIP_CHANGE } from '@/data/store/actions/memberships';
import { fetchMembershipGet } from './fetchMembershipGet';
import { fetchMembershipUpdate } from './fetchMembershipUpdate';

interface MembershipChange {
  membership: Membership;
  changes: Partial<Membership>;
}

const change = storeChange('membership', fetchMembershipGet, fetchMembershipUpdate);

/** The same as `changeCompany` for a member. */
export const changeMembership = showAtOnce(
  ({ membership: { id: membershipId }, changes }: MembershipChange) => MEMBERSHIP_CHANGE({ membershipId, changes }),
  ({ membership: { id: membershipId }, changes }) => change({ membershipId, changes }),
);
