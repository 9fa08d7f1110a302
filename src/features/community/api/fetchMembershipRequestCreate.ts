import { postOnce } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { MembershipRequest } from '@/data/records/membershipRequest';
import type { User } from '@/data/records/user';
import { FETCH_MEMBERSHIP_REQUEST_CREATE_SUCCESS } from '@/data/store/actions/membershipRequests';

interface Creation {
  membershipRequest: Pick<MembershipRequest, 'organizationRef'> & Partial<MembershipRequest>;
  /** With an email, for somebody whom a company invites. */
  user: Pick<User, 'name' | 'surname' | 'email'>;
}

export const fetchMembershipRequestCreate = storeCall({
  request: (creation: Creation) => postOnce('/membership_requests/v1.1', creation),
  success: FETCH_MEMBERSHIP_REQUEST_CREATE_SUCCESS,
});
