import { EXCEPTION_MEMBERSHIP_REQUEST_NOT_FOUND } from '@/data/api/exceptions';
import { MEMBERSHIP_REQUEST_REMOVE } from '@/data/store/actions/membershipRequests';

/** A request that the server no longer knows leaves the store: it was answered, or taken back. */
export const removeMissingMembershipRequest = {
  [EXCEPTION_MEMBERSHIP_REQUEST_NOT_FOUND]: ({ membershipRequestId }: { membershipRequestId: string }) =>
    MEMBERSHIP_REQUEST_REMOVE({ membershipRequestId }),
};
