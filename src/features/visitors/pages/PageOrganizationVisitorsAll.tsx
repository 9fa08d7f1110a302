import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import {
  useSelectorVisitorContactsInRoute,
  useSelectorVisitRequestsInRoute,
  useSelectorVisitsInRoute,
} from '@/data/selectors/visitors';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { IconNoRequests } from '@/ui/images/IconNoRequests';
import type { PageProps } from '@/ui/navigation/createScreen';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PageBodyNoAccess } from '@/ui/pages/PageBodyNoAccess';
import { TabsWithScene } from '@/ui/tabs/TabsWithScene';
import { fetchContactsAllGet } from '../api/fetchContactsAllGet';
import { fetchRequestsAllGet } from '../api/fetchRequestsAllGet';
import { fetchVisitsAllGet } from '../api/fetchVisitsAllGet';
import { IconNoContacts } from '../sections/IconNoContacts';
import { IconNoVisits } from '../sections/IconNoVisits';
import { RowItemContact } from '../sections/RowItemContact';
import { RowItemRequest } from '../sections/RowItemRequest';
import { RowItemVisit } from '../sections/RowItemVisit';
import { ScenePaginatedList } from '../sections/ScenePaginatedList';

type Props = PageProps<'/suite/organizations/:organizationId/visitors/all', 'tab'>;

/** All visits, requests and contacts of a location, for administrators. */
export default function PageOrganizationVisitorsAll({ route }: Props) {
  const intl = useIntl();
  const navigation = useNavigation();
  const { isAdmin, organization } = useOrganizationContext();

  const tabs = [
    { value: 'visits', title: intl.formatMessage({ defaultMessage: 'Visits' }), render: () => <AllVisitsTab /> },
    {
      value: 'requests',
      title: intl.formatMessage({ defaultMessage: 'Requests' }),
      render: () => <AllVisitRequestsTab />,
    },
    {
      value: 'contacts',
      title: intl.formatMessage({ defaultMessage: 'Contacts' }),
      render: () => <AllVisitorContactsTab />,
    },
  ];
  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'All Visitors' })} />
      {isAdmin ? (
        <TabsWithScene
          items={organization.visitorsLeaveContactsEnabled ? tabs : tabs.slice(0, 2)}
          selected={route.params.tab ?? 'visits'}
          renderScene={({ item }) => item.render()}
          onChange={({ item }) => navigation.setParams({ tab: item.value })}
        />
      ) : (
        <PageBodyNoAccess />
      )}
    </>
  );
}

function AllVisitsTab() {
  const intl = useIntl();
  const { timezoneId } = useOrganizationContext().organization;
  return (
    <ScenePaginatedList
      fetchPage={fetchVisitsAllGet}
      name="visits"
      stored={useSelectorVisitsInRoute()}
      renderRow={(visit) => <RowItemVisit item={visit} timezoneId={timezoneId} />}
      empty={{
        image: <IconNoVisits />,
        title: intl.formatMessage({ defaultMessage: 'No Visits' }),
        text: intl.formatMessage({
          defaultMessage: 'Once a member receives a visitor, you can view the details here.',
        }),
      }}
    />
  );
}

function AllVisitRequestsTab() {
  const intl = useIntl();
  return (
    <ScenePaginatedList
      fetchPage={fetchRequestsAllGet}
      name="visitRequests"
      stored={useSelectorVisitRequestsInRoute()}
      renderRow={(request) => <RowItemRequest item={request} />}
      empty={{
        image: <IconNoRequests />,
        title: intl.formatMessage({ defaultMessage: 'No Requests' }),
        text: intl.formatMessage({
          defaultMessage: 'Requests created by all visitors appear here. Currently, nothing is pending.',
        }),
      }}
    />
  );
}

function AllVisitorContactsTab() {
  const intl = useIntl();
  const { timezoneId } = useOrganizationContext().organization;
  return (
    <ScenePaginatedList
      fetchPage={fetchContactsAllGet}
      name="contacts"
      stored={useSelectorVisitorContactsInRoute()}
      renderRow={(contact) => <RowItemContact item={contact} timezoneId={timezoneId} />}
      empty={{
        image: <IconNoContacts />,
        title: intl.formatMessage({ defaultMessage: 'No Contacts' }),
        text: intl.formatMessage({
          defaultMessage: 'Contacts submitted through the visitor display will be displayed here.',
        }),
      }}
    />
  );
}
