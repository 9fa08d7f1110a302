import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { post } from '@/data/api/requests';
import type { Organization } from '@/data/records/organization';
import { FETCH_ORGANIZATION_UPDATE_SUCCESS } from '@/data/store/actions/organizations';

/** Updates the information about a location. Needs the whole record. */
export const fetchOrganizationUpdate = createApiThunk({
  request: ({ organization, organizationId }: { organization: Organization; organizationId: string }) =>
    post(path`/organizations/v1.3/${organizationId}`, { organization }),
  success: FETCH_ORGANIZATION_UPDATE_SUCCESS,
  meta: ({ organizationId }) => ({ organizationId }),
});
