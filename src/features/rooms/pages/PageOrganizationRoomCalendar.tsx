import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { hasMembershipRoleRoomsAccess, hasResourcesAccess } from '@/data/helpers/access';
import { usePlace } from '@/data/hooks/place';
import { useLoad } from '@/data/hooks/useLoad';
import { useSelectorRoomByIdInRoute } from '@/data/selectors/rooms';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { pageLink } from '@/ui/navigation/pageLink';
import type { PageProps } from '@/ui/navigation/screen';
import { PageLadder } from '@/ui/pages/PageLadder';
import { fetchRoomGet } from '../api/fetchRoomGet';
import { CalendarWeek } from '../calendar/CalendarWeek';
import { useRoomButtons } from '../calendar/useRoomButtons';

/** A room's week, in which it is booked. */
export default function PageOrganizationRoomCalendar({
  route,
}: PageProps<'/suite/organizations/:organizationId/rooms/:roomId', 'date'>) {
  const { organizationId, roomId } = route.params;
  useTrackAmplitudePageOpenEvent('Room Calendar Opened');
  const intl = useIntl();
  const { organization, membership, roleType } = usePlace();
  const load = useLoad(fetchRoomGet, { roomId });
  const room = useSelectorRoomByIdInRoute();

  const hasAccess =
    hasMembershipRoleRoomsAccess(roleType, organization) &&
    (room === undefined || hasResourcesAccess({ membership, resource: room }));
  const buttons = useRoomButtons(hasAccess && room ? { membership, organization, room } : undefined);

  return (
    <>
      <HeaderForPages titleText={room?.title} rightButtons={buttons} />
      <PageLadder
        load={load}
        record={room}
        hasAccess={hasAccess}
        missingText={intl.formatMessage({ defaultMessage: 'The room does not exist or was deleted.' })}
        missingHref={pageLink('/suite/organizations/:organizationId/rooms', { organizationId })}
        failedText={intl.formatMessage({
          id: 'suite-page-organization-bookings-calendar-get-failure',
          defaultMessage: "Couldn't show rooms. Check the internet and try again.",
        })}
      >
        {(shown) => <CalendarWeek membership={membership} organization={organization} room={shown} />}
      </PageLadder>
    </>
  );
}
