import { useIntl } from 'react-intl';
import { fetchMembershipsGet } from '@/data/calls/fetchMembershipsGet';
import { waitWithProgress } from '@/data/forms/waitWithProgress';
import type { MembershipRequest } from '@/data/records/membershipRequest';
import { useAppDispatch } from '@/data/store/hooks';
import { fetchMembershipRequestApprove } from '../api/fetchMembershipRequestApprove';
import { useConfirmCompanyMove } from './useConfirmCompanyMove';

/**
 * Returns a function that approves a request to join. Asks for confirmation if the user has to leave another company.
 */
export function useApproveMembershipRequest() {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const confirmMove = useConfirmCompanyMove();

  return async ({
    companyRef,
    id: membershipRequestId,
    organizationRef: organizationId,
    userRef,
  }: MembershipRequest) => {
    const members = companyRef
      ? (await waitWithProgress(dispatch(fetchMembershipsGet({ organizationId })))).payload.memberships
      : [];
    const movers = members.filter((member) => member.userRef === userRef && member.companyRef !== companyRef);
    await confirmMove(intl.formatMessage({ defaultMessage: 'Approve' }), movers, members);
    const seen = { companyRef: movers[0]?.companyRef ?? null };
    return dispatch(fetchMembershipRequestApprove({ membershipRequestId, seen }));
  };
}
