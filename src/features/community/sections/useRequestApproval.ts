import { useIntl } from 'react-intl';
import { fetchMembershipsGet } from '@/data/calls/fetchMembershipsGet';
import { readForQuestion } from '@/data/helpers/readForQuestion';
import type { MembershipRequest } from '@/data/records/membershipRequest';
import { useAppDispatch } from '@/data/store/hooks';
import { fetchMembershipRequestApprove } from '../api/fetchMembershipRequestApprove';
import { useMoveQuestion } from './useMoveQuestion';

/** Lets somebody into a location or a company. */
export function useRequestApproval() {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const askBeforeMove = useMoveQuestion();

  return async ({
    companyRef,
    id: membershipRequestId,
    organizationRef: organizationId,
    userRef,
  }: MembershipRequest) => {
    const members = companyRef
      ? (await readForQuestion(dispatch(fetchMembershipsGet({ organizationId })))).payload.memberships
      : [];
    const movers = members.filter((member) => member.userRef === userRef && member.companyRef !== companyRef);
    await askBeforeMove(intl.formatMessage({ defaultMessage: 'Approve' }), movers, members);
    const seen = { companyRef: movers[0]?.companyRef ?? null };
    return dispatch(fetchMembershipRequestApprove({ membershipRequestId, seen }));
  };
}
