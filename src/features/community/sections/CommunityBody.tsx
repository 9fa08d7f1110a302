import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { CommunityListOptions } from './CommunityList';
import { CommunityTabs, type CommunityTabsProps } from './CommunityTabs';
import { TabCompanies } from './TabCompanies';
import { TabMembers } from './TabMembers';
import { TabRequests } from './TabRequests';

/** The tabs with the companies and members of a location; for administrators, also with the requests to join. */
export function CommunityBody({ requestsCount, ...props }: CommunityTabsProps & { requestsCount?: number }) {
  const intl = useIntl();
  const { isAdmin } = useOrganizationContext();
  const tabs = [
    {
      title: intl.formatMessage({ defaultMessage: 'Companies' }),
      value: 'companies',
      render: (list: CommunityListOptions) => <TabCompanies {...list} />,
    },
    {
      title: intl.formatMessage({ defaultMessage: 'Users' }),
      value: 'users',
      render: (list: CommunityListOptions) => <TabMembers {...list} />,
    },
    {
      title: intl.formatMessage({ defaultMessage: 'Requests' }),
      value: 'requests',
      badge: requestsCount,
      render: (list: CommunityListOptions) => <TabRequests {...list} />,
    },
  ];
  return <CommunityTabs {...props} tabs={isAdmin ? tabs : tabs.slice(0, 2)} />;
}
