import { useIntl } from 'react-intl';
import { hasMembershipRoleRoomsAccess, hasResourcesAccess } from '@/data/access/access';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useLoad } from '@/data/hooks/useLoad';
import { useSelectorRoomByIdInRoute } from '@/data/selectors/rooms';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import type { PageProps } from '@/ui/navigation/createScreen';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import { fetchRoomGet } from '../api/fetchRoomGet';
import { CalendarWeek } from '../calendar/CalendarWeek';
import { useRoomButtons } from '../calendar/useRoomButtons';

/** Calendar of a room for a week, in which users can book it. */
export default function PageOrganizationRoomCalendar({
  route,
}: PageProps<'/suite/organizations/:organizationId/rooms/:roomId', 'date'>) {
  const { organizationId, roomId } = route.params;
  useTrackAmplitudePageOpenEvent('Room Calendar Opened');
  const intl = useIntl();
  const { organization, membership, roleType } = useOrganizationContext();
  const load = useLoad(fetchRoomGet, { roomId });
  const room = useSelectorRoomByIdInRoute();

  const hasAccess =
    hasMembershipRoleRoomsAccess(roleType, organization) &&
    (room === undefined || hasResourcesAccess({ membership, resource: room }));
  const buttons = useRoomButtons(hasAccess && room ? { membership, organization, room } : undefined);

  return (
    <>
      <HeaderForPages titleText={room?.title} rightButtons={buttons} />
      <PageLoadGate
        load={load}
        record={room}
        hasAccess={hasAccess}
        notFoundText={intl.formatMessage({ defaultMessage: 'The room does not exist or was deleted.' })}
        notFoundReturnHref={getPageLink('/suite/organizations/:organizationId/rooms', { organizationId })}
        connectionErrorText={intl.formatMessage({
          id: 'suite-page-organization-bookings-calendar-get-failure',
          defaultMessage: "Couldn't show rooms. Check the internet and try again.",
        })}
      >
        {(shown) => <CalendarWeek membership={membership} organization={organization} room={shown} />}
      </PageLoadGate>
    </>
  );
}
