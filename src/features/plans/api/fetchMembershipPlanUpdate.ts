import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import type { Membership } from '@/data/records/membership';
import { FETCH_MEMBERSHIP_PLAN_UPDATE_SUCCESS } from '@/data/store/actions/memberships';

interface UpdateMembershipPlanArgs {
  /** The complete record, including unchanged fields. */
  membership: Membership;
  membershipId: Membership['id'];
  /** Values that the change depends on. The server rejects the request if they have changed. */
  seen?: Partial<Membership>;
}

export const fetchMembershipPlanUpdate = createApiThunk({
  request: ({ membership, membershipId, seen }: UpdateMembershipPlanArgs) =>
    put(path`/memberships/v1.4/${membershipId}/plan`, { membership, seen }),
  success: FETCH_MEMBERSHIP_PLAN_UPDATE_SUCCESS,
  meta: ({ membershipId }) => ({ membershipId }),
});
