import { useIntl } from 'react-intl';
import { fetchCompanyGet } from '@/data/calls/fetchCompanyGet';
import { fetchMembershipsGet } from '@/data/calls/fetchMembershipsGet';
import { askToGoOn } from '@/data/helpers/askToGoOn';
import { getUserFullNameOrDeleted } from '@/data/helpers/names';
import { join } from '@/data/helpers/texts';
import type { MembershipRequest } from '@/data/records/membershipRequest';
import { useAppDispatch } from '@/data/store/hooks';
import { getBookingsNote } from '@/features/membership/rules/getBookingsNote';
import { fetchMembershipRequestApprove } from '../api/fetchMembershipRequestApprove';

/** Lets somebody into a location or a company. Nobody is taken out of another company for it without a question. */
export function useRequestApproval() {
  const intl = useIntl();
  const dispatch = useAppDispatch();

  const findCompanyToLeave = async ({ companyRef, organizationRef: organizationId, userRef }: MembershipRequest) => {
    if (!companyRef) return undefined;
    const { payload } = await dispatch(fetchMembershipsGet({ organizationId }));
    const member = payload.memberships.find((membership) => membership.userRef === userRef);
    if (!member?.companyRef || member.companyRef === companyRef) return undefined;
    return (await dispatch(fetchCompanyGet({ companyId: member.companyRef }))).payload.company;
  };

  return async (request: MembershipRequest) => {
    const company = await findCompanyToLeave(request);
    if (company)
      await askToGoOn(intl, {
        title: intl.formatMessage({ defaultMessage: 'Approve' }),
        text: join([
          intl.formatMessage(
            { defaultMessage: '{userName} will leave {company}.' },
            { userName: getUserFullNameOrDeleted({ intl, user: request.user }), company: company.title },
          ),
          getBookingsNote(intl, company),
        ]),
      });
    const seen = { companyRef: company?.id ?? null };
    return dispatch(fetchMembershipRequestApprove({ membershipRequestId: request.id, seen }));
  };
}
