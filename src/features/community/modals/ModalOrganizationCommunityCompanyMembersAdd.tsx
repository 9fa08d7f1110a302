import { useMemberships } from '@/data/hooks/useMemberships';
import { useAppDispatch } from '@/data/store/hooks';
import type { ModalProps } from '@/ui/navigation/screen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { fetchCompanyMembershipsAdd } from '../api/fetchCompanyMembershipsAdd';
import { getSeenCompanies } from '../rules/seenCompanies';
import { PeoplePicker } from '../sections/PeoplePicker';

/** Brings members of the location into a company, also those of other companies. */
function ModalOrganizationCommunityCompanyMembersAdd({
  route,
}: ModalProps<{ companyId: string; organizationId: string }>) {
  const { companyId, organizationId } = route.params;
  const dispatch = useAppDispatch();
  const people = useMemberships(organizationId);

  return (
    <PeoplePicker
      {...people}
      memberships={people.memberships.filter(({ companyRef }) => companyRef !== companyId)}
      save={(chosen) =>
        dispatch(fetchCompanyMembershipsAdd({ companyId, organizationId, seen: getSeenCompanies(chosen) }))
      }
    />
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationCommunityCompanyMembersAdd);
