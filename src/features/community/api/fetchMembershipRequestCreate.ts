import { createApiThunk } from '@/data/api/createApiThunk';
import { postIdempotent } from '@/data/api/requests';
import type { MembershipRequest } from '@/data/records/membershipRequest';
import type { User } from '@/data/records/user';
import { FETCH_MEMBERSHIP_REQUEST_CREATE_SUCCESS } from '@/data/store/actions/membershipRequests';

interface CreateRequestArgs {
  membershipRequest: Pick<MembershipRequest, 'organizationRef'> & Partial<MembershipRequest>;
  /** With an email address if a company invites the user. */
  user: Pick<User, 'name' | 'surname' | 'email'>;
}

export const fetchMembershipRequestCreate = createApiThunk({
  request: (creation: CreateRequestArgs) => postIdempotent('/membership_requests/v1.1', creation),
  success: FETCH_MEMBERSHIP_REQUEST_CREATE_SUCCESS,
});
