import { createVoidApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { patch } from '@/data/api/requests';
import type { Organization } from '@/data/records/organization';
import { FETCH_ORGANIZATION_PATCH_SUCCESS } from '@/data/store/actions/organizations';

interface Changes {
  organizationId: string;
  organization: Partial<Organization>;
}

/** Updates some fields of a location, without an optimistic update. */
export const fetchOrganizationPatch = createVoidApiThunk({
  request: ({ organizationId, organization }: Changes) =>
    patch(path`/organizations/v1.3/${organizationId}`, { organization }),
  success: (changes) => FETCH_ORGANIZATION_PATCH_SUCCESS({ meta: changes }),
});
