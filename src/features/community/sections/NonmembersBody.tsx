import { useIntl } from 'react-intl';
import { useSelectorDeletedCompaniesInRoute } from '@/data/selectors/companies';
import { useSelectorNonmembersInRoute } from '@/data/selectors/memberships';
import { getDisambiguatedNames } from '@/data/texts/names';
import { MaterialIconPrimary } from '@/ui/images/MaterialIconPrimary';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { getItemsCompanies, getItemsMemberships } from '../rules/searchAndSort';
import { CommunityList, type CommunityListOptions } from './CommunityList';
import { CommunityTabs, type CommunityTabsProps } from './CommunityTabs';
import { RowCompany } from './RowCompany';
import { RowMember } from './RowMember';

/** The tabs with the nonmembers of a location: companies and users. */
export function NonmembersBody(props: CommunityTabsProps) {
  const intl = useIntl();
  const companies = useSelectorDeletedCompaniesInRoute();
  const memberships = useSelectorNonmembersInRoute();
  const names = getDisambiguatedNames(intl, memberships);

  return (
    <CommunityTabs
      {...props}
      tabs={[
        {
          title: intl.formatMessage({ defaultMessage: 'Companies' }),
          value: 'companies',
          render: (list: CommunityListOptions) => (
            <CommunityList
              {...list}
              areCompanies
              areNonmembers
              items={companies}
              getItems={getItemsCompanies}
              renderRow={(company) => <RowCompany company={company} isNonmember />}
              empty={
                <PageBodyNoData
                  image={<MaterialIconPrimary name="corporate-fare" size={60} />}
                  title={intl.formatMessage({
                    id: 'suite-page-organization-community-main-companies-empty',
                    defaultMessage: 'No Companies',
                  })}
                  text={intl.formatMessage({ defaultMessage: 'Companies that were once members of this location.' })}
                />
              }
            />
          ),
        },
        {
          title: intl.formatMessage({ defaultMessage: 'Users' }),
          value: 'users',
          render: (list: CommunityListOptions) => (
            <CommunityList
              {...list}
              areNonmembers
              items={memberships}
              getItems={getItemsMemberships}
              renderRow={(membership) => (
                <RowMember membership={membership} name={names.get(membership.id)} isNonmember />
              )}
              empty={
                <PageBodyNoData
                  image={<MaterialIconPrimary name="group" size={60} />}
                  title={intl.formatMessage({ defaultMessage: 'No Users' })}
                  text={intl.formatMessage({
                    defaultMessage: 'Former member users and nonmembers who were active in this location.',
                  })}
                />
              }
            />
          ),
        },
      ]}
    />
  );
}
