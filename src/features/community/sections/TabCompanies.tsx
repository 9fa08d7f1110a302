import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { USER_COMPANY_MANAGER } from '@/data/records/membership';
import { useSelectorCompaniesByOrganizationId } from '@/data/selectors/companies';
import { useSelectorMembershipsByOrganizationIdInRoute } from '@/data/selectors/memberships';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { MaterialIconPrimary } from '@/ui/images/MaterialIconPrimary';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { getItemsCompanies } from '../rules/searchAndSort';
import { CommunityList, type CommunityListOptions } from './CommunityList';
import { type CompanyWithMemberCounts, RowCompany } from './RowCompany';
import { useCommunityActions } from './useCommunityActions';

export function TabCompanies(view: CommunityListOptions) {
  const intl = useIntl();
  const navigation = useNavigation();
  const { organization, isAdmin } = useOrganizationContext();
  const { createCompany } = useCommunityActions();
  const companies = useCompanies(!view.load.isLoading && !view.load.error);

  return (
    <CommunityList
      {...view}
      areCompanies
      items={companies}
      getItems={getItemsCompanies}
      renderRow={(company) => (
        <RowCompany
          company={company}
          onPlanAssignTap={() =>
            navigation.navigate('ModalOrganizationCommunityCompanyPlanAssign', {
              company,
              organization,
              organizationId: organization.id,
            })
          }
        />
      )}
      empty={
        <PageBodyNoData
          image={<MaterialIconPrimary name="corporate-fare" size={60} />}
          title={intl.formatMessage({
            id: 'suite-page-organization-community-main-companies-empty',
            defaultMessage: 'No Companies',
          })}
          text={
            isAdmin
              ? intl.formatMessage({ defaultMessage: 'Group users into companies.' })
              : intl.formatMessage({
                  defaultMessage: 'Once companies join your community, you can discover them here.',
                })
          }
          button={
            isAdmin && (
              <ButtonBigWrapper>
                <ButtonBigPrimary
                  label={intl.formatMessage({
                    id: 'suite-page-organization-community-main-button-company-create',
                    defaultMessage: 'Create Company',
                  })}
                  onTap={createCompany}
                />
              </ButtonBigWrapper>
            )
          }
        />
      }
    />
  );
}

/**
 * Returns the companies with the number of their members. Until all members are loaded, 0 would be wrong, so it is
 * undefined.
 */
function useCompanies(isComplete: boolean): CompanyWithMemberCounts[] {
  const companies = useSelectorCompaniesByOrganizationId();
  const memberships = useSelectorMembershipsByOrganizationIdInRoute();

  const counts = new Map<string, number>();
  const managed = new Set<string>();
  for (const { companyRef, companyPermission } of memberships) {
    if (!companyRef) continue;
    counts.set(companyRef, (counts.get(companyRef) ?? 0) + 1);
    if (companyPermission === USER_COMPANY_MANAGER) managed.add(companyRef);
  }
  return companies.map((company) => ({
    ...company,
    membershipsCount: counts.get(company.id) ?? (isComplete ? 0 : undefined),
    noManagers: isComplete && !managed.has(company.id),
  }));
}
