import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { Membership } from '@/data/records/membership';
import { FETCH_COMPANY_MEMBERSHIPS_ADD_SUCCESS } from '@/data/store/actions/companies';

export const fetchCompanyMembershipsAdd = storeCall({
  request: ({ companyId, membershipIds }: { companyId: string; membershipIds: Membership['id'][] }) =>
    put(path`/companies/v1.1/${companyId}/memberships`, { membershipIds }),
  success: FETCH_COMPANY_MEMBERSHIPS_ADD_SUCCESS,
});
