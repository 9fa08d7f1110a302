import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { postIdempotent } from '@/data/api/requests';
import { membershipRequestNotFoundHandler } from '@/data/calls/membershipRequestNotFoundHandler';
import type { Membership } from '@/data/records/membership';
import { FETCH_MEMBERSHIP_REQUEST_APPROVE_SUCCESS } from '@/data/store/actions/membershipRequests';

interface ApproveRequestArgs {
  membershipRequestId: string;
  /** The company that the user leaves to join another one, or `null`. */
  seen: Pick<Membership, 'companyRef'>;
}

/** Approves a request to join. The response contains the new member. */
export const fetchMembershipRequestApprove = createApiThunk({
  request: ({ membershipRequestId, seen }: ApproveRequestArgs) =>
    postIdempotent(path`/membership_requests/v1.0/${membershipRequestId}/approve`, { seen }),
  success: FETCH_MEMBERSHIP_REQUEST_APPROVE_SUCCESS,
  meta: ({ membershipRequestId }) => ({ membershipRequestId }),
  onErrorResponse: membershipRequestNotFoundHandler,
});
