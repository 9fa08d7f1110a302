import { useIntl } from 'react-intl';
import { fetchBadgesVisitorsGet } from '@/data/calls/badges';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useSelectorVisitRequestsOfHostInRoute } from '@/data/selectors/visitors';
import { IconNoRequests } from '@/ui/images/IconNoRequests';
import { useLoadOnFocus } from '@/ui/navigation/useLoadOnFocus';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { fetchRequestsGet } from '../api/fetchRequestsGet';
import { RowItemRequest } from './RowItemRequest';
import { VisitorList } from './VisitorList';

/** Requests of visitors at the reception who ask for the signed-in user. */
export function SceneVisitRequests() {
  const intl = useIntl();
  const { organization, userRef = '' } = useOrganizationContext();
  const load = useLoadOnFocus(fetchRequestsGet, { organizationId: organization.id, userRef });
  // Updates the badge of the tab.
  useLoadOnFocus(fetchBadgesVisitorsGet, { organizationId: organization.id });

  return (
    <VisitorList
      load={load}
      items={useSelectorVisitRequestsOfHostInRoute()}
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
