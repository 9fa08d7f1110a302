import { showAtOnce } from '@/data/api/storeCall';
import { isSameId } from '@/data/helpers/ids';
import type { Membership } from '@/data/records/membership';
import { MEMBERSHIP_CHANGE } from '@/data/store/actions/memberships';
import { fetchMembershipUpdate } from './fetchMembershipUpdate';

interface MembershipChange {
  membership: Membership;
  changes: Partial<Membership>;
}

/** The same as `changeCompany` for a member. */
export const changeMembership = showAtOnce(
  ({ membership: { id: membershipId }, changes }: MembershipChange) => MEMBERSHIP_CHANGE({ membershipId, changes }),
  ({ membership, changes }) =>
    (dispatch, getState) => {
      const { memberships } = getState().membershipsReducers;
      const stored = memberships.find(({ id }) => isSameId(id, membership.id)) ?? membership;
      return dispatch(fetchMembershipUpdate({ membership: { ...stored, ...changes } }));
    },
);
