import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { storeCallDone } from '@/data/api/storeCall';
import { checkSeen, storeDecision } from '@/data/api/storeDecision';
import { fetchMembershipGet } from '@/data/calls/fetchMembershipGet';
import type { Membership } from '@/data/records/membership';
import { MEMBERSHIP_REMOVE } from '@/data/store/actions/memberships';

interface Deletion {
  membershipId: Membership['id'];
}

const deletion = storeCallDone({
  request: ({ membershipId }: Deletion) => del(path`/memberships/v1.3/nonmembers/${membershipId}`),
  success: ({ membershipId }) => MEMBERSHIP_REMOVE({ membershipId }),
});

/** Deletes the record of a nonmember, unless they have come back meanwhile. */
export const fetchMembershipDeleteNonmember = storeDecision(
  fetchMembershipGet,
  (_, { payload }) => checkSeen({ type: 'nonmember' }, payload.membership),
  deletion,
);
