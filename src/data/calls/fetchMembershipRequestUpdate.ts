import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import type { MembershipRequest } from '@/data/records/membershipRequest';
import type { User } from '@/data/records/user';
import { FETCH_MEMBERSHIP_REQUEST_UPDATE_SUCCESS } from '@/data/store/actions/membershipRequests';

interface Update {
  membershipRequestId: string;
  membershipRequest: MembershipRequest;
  user: Pick<User, 'name' | 'surname'>;
}

export const fetchMembershipRequestUpdate = createApiThunk({
  request: ({ membershipRequestId, membershipRequest, user }: Update) =>
    put(path`/membership_requests/v1.0/${membershipRequestId}`, { membershipRequest, user }),
  success: FETCH_MEMBERSHIP_REQUEST_UPDATE_SUCCESS,
});
