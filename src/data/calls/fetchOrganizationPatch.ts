import { path } from '@/data/api/path';
import { patch } from '@/data/api/requests';
import { storeCallDone, storeCallOptimistic } from '@/data/api/storeCall';
import type { Organization } from '@/data/records/organization';
import { FETCH_ORGANIZATION_PATCH_SUCCESS } from '@/data/store/actions/organizations';
import { fetchOrganizationGet } from './fetchOrganizationGet';

interface Changes {
  organizationId: string;
  organization: Partial<Organization>;
}

const organizationPatch = {
  request: ({ organizationId, organization }: Changes) =>
    patch(path`/organizations/v1.3/${organizationId}`, { organization }),
  success: (changes: Changes) => FETCH_ORGANIZATION_PATCH_SUCCESS({ meta: changes }),
};

/** Changes some fields of a location; the store follows once the server has accepted them. */
export const fetchOrganizationPatch = storeCallDone(organizationPatch);

/** Changes some fields of a location, which show at once. */
export const fetchOrganizationPatchOptimistic = storeCallOptimistic(organizationPatch, fetchOrganizationGet);
