import { useIntl } from 'react-intl';
import { useMemberships } from '@/data/hooks/useMemberships';
import { useAppDispatch } from '@/data/store/hooks';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { fetchCompanyMembershipsAdd } from '../api/fetchCompanyMembershipsAdd';
import { getShownCompanyRefs } from '../rules/shownCompanies';
import { PeoplePicker } from '../sections/PeoplePicker';
import { useConfirmCompanyMove } from '../sections/useConfirmCompanyMove';

/** Adds members of the location to a company, including members of other companies. */
function ModalOrganizationCommunityCompanyMembersAdd({
  route,
}: ModalProps<{ companyId: string; organizationId: string }>) {
  const { companyId, organizationId } = route.params;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const confirmMove = useConfirmCompanyMove();
  const people = useMemberships(organizationId);

  return (
    <PeoplePicker
      {...people}
      memberships={people.memberships.filter(({ companyRef }) => companyRef !== companyId)}
      save={async (chosen) => {
        await confirmMove(intl.formatMessage({ defaultMessage: 'Add' }), chosen, people.memberships);
        await dispatch(fetchCompanyMembershipsAdd({ companyId, organizationId, seen: getShownCompanyRefs(chosen) }));
      }}
    />
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationCommunityCompanyMembersAdd);
