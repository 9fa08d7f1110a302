import { EXCEPTION_MEMBERSHIP_REQUEST_NOT_FOUND } from '@/data/api/exceptions';
import { MEMBERSHIP_REQUEST_REMOVE } from '@/data/store/actions/membershipRequests';

/** For `onErrorResponse`: removes a membership request that no longer exists, because it was answered or withdrawn. */
export const membershipRequestNotFoundHandler = {
  [EXCEPTION_MEMBERSHIP_REQUEST_NOT_FOUND]: ({ membershipRequestId }: { membershipRequestId: string }) =>
    MEMBERSHIP_REQUEST_REMOVE({ membershipRequestId }),
};
