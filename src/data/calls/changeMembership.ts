import { showAtOnce } from '@/data/api/storeCall';
import { type Edit, storeChange } from '@/data/api/storeChange';
import { getEdited } from '@/data/helpers/edits';
import type { Membership } from '@/data/records/membership';
import { MEMBERSHIP_CHANGE } from '@/data/store/actions/memberships';
import { fetchMembershipGet } from './fetchMembershipGet';
import { fetchMembershipUpdate } from './fetchMembershipUpdate';

export const saveMembership = storeChange('membership', fetchMembershipGet, fetchMembershipUpdate, {
  texts: ['billingAddress', 'notes'],
  // Rights are given to members, in the company where they were seen.
  isFor: { roleType: ['type'], companyPermission: ['companyRef', 'type'] },
});

/** Like `saveMembership`, with an optimistic update. */
export const changeMembership = showAtOnce(
  ({ membershipId, opened = {}, edited }: Edit<Membership> & { membershipId: Membership['id'] }) =>
    MEMBERSHIP_CHANGE({ membershipId, changes: getEdited(edited, opened) }),
  saveMembership,
  fetchMembershipGet,
);
