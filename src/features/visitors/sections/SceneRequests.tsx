import { useIntl } from 'react-intl';
import { fetchBadgesVisitorsGet } from '@/data/calls/badges';
import { usePlace } from '@/data/hooks/place';
import { useSelectorRequestsOfHostByOrganizationIdInRoute } from '@/data/selectors/visitors';
import { IconNoRequests } from '@/ui/images/IconNoRequests';
import { useLoadInView } from '@/ui/navigation/useLoadInView';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { fetchRequestsGet } from '../api/fetchRequestsGet';
import { RowItemRequest } from './RowItemRequest';
import { VisitorList } from './VisitorList';

/** Who stands at the door and asks for the viewer. */
export function SceneRequests() {
  const intl = useIntl();
  const { organization, userRef = '' } = usePlace();
  const load = useLoadInView(fetchRequestsGet, { organizationId: organization.id, userRef });
  // For the number at the tab.
  useLoadInView(fetchBadgesVisitorsGet, { organizationId: organization.id });

  return (
    <VisitorList
      load={load}
      items={useSelectorRequestsOfHostByOrganizationIdInRoute()}
      renderRow={(request) => <RowItemRequest item={request} />}
      ListEmptyComponent={
        <PageBodyNoData
          image={<IconNoRequests />}
          title={intl.formatMessage({ defaultMessage: 'No Requests' })}
          text={intl.formatMessage({
            defaultMessage: 'You will receive a notification when someone requests to visit you.',
          })}
        />
      }
    />
  );
}
