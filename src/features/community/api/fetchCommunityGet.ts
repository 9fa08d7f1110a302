import type { ThunkCreator } from '@/data/api/createApiThunk';
import { fetchMembershipsGet } from '@/data/calls/fetchMembershipsGet';
import { fetchCompaniesGet } from './fetchCompaniesGet';
import { fetchCompaniesNonmembersGet } from './fetchCompaniesNonmembersGet';
import { fetchMembershipRequestsGet } from './fetchMembershipRequestsGet';
import { fetchMembershipsNonmembersGet } from './fetchMembershipsNonmembersGet';

/** Fetches the members and companies of a location; for administrators, also the requests to join. */
export const fetchCommunityGet: ThunkCreator<{ organizationId: string; isAdmin: boolean }, unknown> =
  ({ organizationId, isAdmin }) =>
  (dispatch) =>
    Promise.all([
      dispatch(fetchMembershipsGet({ organizationId })),
      dispatch(fetchCompaniesGet({ organizationRef: organizationId })),
      isAdmin && dispatch(fetchMembershipRequestsGet({ organizationId })),
    ]);

export const fetchNonmembersGet: ThunkCreator<{ organizationId: string }, unknown> =
  ({ organizationId }) =>
  (dispatch) =>
    Promise.all([
      dispatch(fetchMembershipsNonmembersGet({ organizationId })),
      dispatch(fetchCompaniesNonmembersGet({ organizationRef: organizationId })),
    ]);
