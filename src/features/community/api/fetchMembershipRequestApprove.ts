import { path } from '@/data/api/path';
import { postOnce } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { membershipRequestGone } from '@/data/calls/membershipRequestGone';
import type { Membership } from '@/data/records/membership';
import { FETCH_MEMBERSHIP_REQUEST_APPROVE_SUCCESS } from '@/data/store/actions/membershipRequests';

interface Approval {
  membershipRequestId: string;
  /** The company that the person leaves for another, or `null` for none. */
  seen: Pick<Membership, 'companyRef'>;
}

/** The answer holds the new member. */
export const fetchMembershipRequestApprove = storeCall({
  request: ({ membershipRequestId, seen }: Approval) =>
    postOnce(path`/membership_requests/v1.0/${membershipRequestId}/approve`, { seen }),
  success: FETCH_MEMBERSHIP_REQUEST_APPROVE_SUCCESS,
  meta: ({ membershipRequestId }) => ({ membershipRequestId }),
  refused: membershipRequestGone,
});
