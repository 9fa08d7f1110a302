import { createVoidApiThunk } from '@/data/api/createApiThunk';
import { createThunkWithConflictCheck, throwIfChanged } from '@/data/api/createThunkWithConflictCheck';
import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { fetchMembershipGet } from '@/data/calls/fetchMembershipGet';
import type { Membership } from '@/data/records/membership';
import { MEMBERSHIP_REMOVE } from '@/data/store/actions/memberships';

interface DeleteNonmemberArgs {
  membershipId: Membership['id'];
}

const deleteNonmemberThunk = createVoidApiThunk({
  request: ({ membershipId }: DeleteNonmemberArgs) => del(path`/memberships/v1.3/nonmembers/${membershipId}`),
  success: ({ membershipId }) => MEMBERSHIP_REMOVE({ membershipId }),
});

/** Deletes the record of a nonmember, unless they have become a member again in the meantime. */
export const fetchMembershipDeleteNonmember = createThunkWithConflictCheck(
  fetchMembershipGet,
  (_, { payload }) => throwIfChanged({ type: 'nonmember' }, payload.membership),
  deleteNonmemberThunk,
);
