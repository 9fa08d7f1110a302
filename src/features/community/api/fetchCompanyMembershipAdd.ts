import { path } from '@/data/api/path';
import { post } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { Membership } from '@/data/records/membership';
import { FETCH_COMPANY_MEMBERSHIP_ADD_SUCCESS } from '@/data/store/actions/companies';

export const fetchCompanyMembershipAdd = storeCall({
  request: ({ companyId, membershipId }: { companyId: string; membershipId: Membership['id'] }) =>
    post(path`/companies/v1.1/${companyId}/memberships/${membershipId}`),
  success: FETCH_COMPANY_MEMBERSHIP_ADD_SUCCESS,
});
