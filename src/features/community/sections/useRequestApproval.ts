import { useIntl } from 'react-intl';
import { fetchMembershipsGet } from '@/data/calls/fetchMembershipsGet';
import { askToGoOn } from '@/data/helpers/askToGoOn';
import { getUserFullNameOrDeleted } from '@/data/helpers/names';
import type { MembershipRequest } from '@/data/records/membershipRequest';
import { useAppDispatch } from '@/data/store/hooks';
import { fetchMembershipRequestApprove } from '../api/fetchMembershipRequestApprove';

/** Lets somebody into a location or a company. Nobody is taken out of another company for it without a question. */
export function useRequestApproval() {
  const intl = useIntl();
  const dispatch = useAppDispatch();

  const findCompanyToLeave = async ({ companyRef, organizationRef: organizationId, userRef }: MembershipRequest) => {
    if (!companyRef) return undefined;
    const { payload } = await dispatch(fetchMembershipsGet({ organizationId }));
    const member = payload.memberships.find((membership) => membership.userRef === userRef);
    return member?.companyRef && member.companyRef !== companyRef ? member : undefined;
  };

  return async (request: MembershipRequest) => {
    const member = await findCompanyToLeave(request);
    if (member)
      await askToGoOn(intl, {
        title: intl.formatMessage({ defaultMessage: 'Approve' }),
        text: intl.formatMessage(
          { defaultMessage: '{userName} will leave {company}.' },
          {
            userName: getUserFullNameOrDeleted({ intl, user: request.user }),
            company: member.company?.title ?? '',
          },
        ),
      });
    const seen = { companyRef: member?.companyRef };
    return dispatch(fetchMembershipRequestApprove({ membershipRequestId: request.id, seen }));
  };
}
