import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { storeCallDone } from '@/data/api/storeCall';
import type { Membership } from '@/data/records/membership';
import { MEMBERSHIP_REMOVE } from '@/data/store/actions/memberships';

export const fetchMembershipDeleteNonmember = storeCallDone({
  request: ({ membershipId }: { membershipId: Membership['id'] }) =>
    del(path`/memberships/v1.3/nonmembers/${membershipId}`),
  success: ({ membershipId }) => MEMBERSHIP_REMOVE({ membershipId }),
});
