import { withOptimisticUpdate } from '@/data/api/createApiThunk';
import { createEditThunk, type Edit } from '@/data/api/createEditThunk';
import { getChangedFields } from '@/data/forms/edits';
import type { Membership } from '@/data/records/membership';
import { MEMBERSHIP_CHANGE } from '@/data/store/actions/memberships';
import { fetchMembershipGet } from './fetchMembershipGet';
import { fetchMembershipUpdate } from './fetchMembershipUpdate';

export const saveMembership = createEditThunk('membership', fetchMembershipGet, fetchMembershipUpdate, {
  texts: ['billingAddress', 'notes'],
  // Don't save a role if the member has left since, or a permission if they have moved to another company.
  dependsOn: { roleType: ['type'], companyPermission: ['companyRef', 'type'] },
});

/** Like `saveMembership`, with an optimistic update. */
export const changeMembership = withOptimisticUpdate(
  ({ membershipId, opened = {}, edited }: Edit<Membership> & { membershipId: Membership['id'] }) =>
    MEMBERSHIP_CHANGE({ membershipId, changes: getChangedFields(edited, opened) }),
  saveMembership,
  fetchMembershipGet,
);
