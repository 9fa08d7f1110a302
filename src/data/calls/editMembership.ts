import { createEditThunk } from '@/data/api/createEditThunk';
import { fetchMembershipGet } from './fetchMembershipGet';
import { fetchMembershipUpdate } from './fetchMembershipUpdate';

export const editMembership = createEditThunk('membership', fetchMembershipGet, fetchMembershipUpdate, {
  texts: ['billingAddress', 'notes'],
  // Don't save a role if the member has left since, or a permission if they have moved to another company.
  dependsOn: { roleType: ['type'], companyPermission: ['companyRef', 'type'] },
});
