import { useIntl } from 'react-intl';
import { usePlace } from '@/data/hooks/place';
import {
  useSelectorContactsByOrganizationIdInRoute,
  useSelectorRequestsByOrganizationIdInRoute,
  useSelectorVisitsByOrganizationIdInRoute,
} from '@/data/selectors/visitors';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { IconNoRequests } from '@/ui/images/IconNoRequests';
import type { PageProps } from '@/ui/navigation/screen';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PageBodyRefused } from '@/ui/pages/PageBodyRefused';
import { TabsWithScene } from '@/ui/tabs/TabsWithScene';
import { fetchContactsAllGet } from '../api/fetchContactsAllGet';
import { fetchRequestsAllGet } from '../api/fetchRequestsAllGet';
import { fetchVisitsAllGet } from '../api/fetchVisitsAllGet';
import { IconNoContacts } from '../sections/IconNoContacts';
import { IconNoVisits } from '../sections/IconNoVisits';
import { RowItemContact } from '../sections/RowItemContact';
import { RowItemRequest } from '../sections/RowItemRequest';
import { RowItemVisit } from '../sections/RowItemVisit';
import { SceneAll } from '../sections/SceneAll';

type Props = PageProps<'/suite/organizations/:organizationId/visitors/all', 'tab'>;

/** Everybody who comes to a location, for its administrators. */
export default function PageOrganizationVisitorsAll({ route }: Props) {
  const intl = useIntl();
  const navigation = useNavigation();
  const { isAdmin, organization } = usePlace();

  const tabs = [
    { value: 'visits', title: intl.formatMessage({ defaultMessage: 'Visits' }), render: () => <AllVisits /> },
    { value: 'requests', title: intl.formatMessage({ defaultMessage: 'Requests' }), render: () => <AllRequests /> },
    { value: 'contacts', title: intl.formatMessage({ defaultMessage: 'Contacts' }), render: () => <AllContacts /> },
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
        <PageBodyRefused />
      )}
    </>
  );
}

function AllVisits() {
  const intl = useIntl();
  const { timezoneId } = usePlace().organization;
  return (
    <SceneAll
      fetchPage={fetchVisitsAllGet}
      name="visits"
      stored={useSelectorVisitsByOrganizationIdInRoute()}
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

function AllRequests() {
  const intl = useIntl();
  return (
    <SceneAll
      fetchPage={fetchRequestsAllGet}
      name="visitRequests"
      stored={useSelectorRequestsByOrganizationIdInRoute()}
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

function AllContacts() {
  const intl = useIntl();
  const { timezoneId } = usePlace().organization;
  return (
    <SceneAll
      fetchPage={fetchContactsAllGet}
      name="contacts"
      stored={useSelectorContactsByOrganizationIdInRoute()}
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
