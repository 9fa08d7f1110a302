import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { fetchRoomsGet } from '@/data/calls/fetchRoomsGet';
import { hasMembershipRoleRoomsAccess } from '@/data/helpers/access';
import { usePlace } from '@/data/hooks/place';
import { useLoad } from '@/data/hooks/useLoad';
import { useSelectorRoomsByOrganizationIdInRouteAssignedLast } from '@/data/selectors/rooms';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { PageLadder } from '@/ui/pages/PageLadder';
import { CalendarDay } from '../calendar/CalendarDay';
import { PageBodyNoRooms } from '../calendar/PageBodyNoRooms';

/** A day of all rooms of a location. */
export default function PageOrganizationRoomsMain() {
  useTrackAmplitudePageOpenEvent('Rooms Opened');
  const intl = useIntl();
  const { organization, membership, roleType } = usePlace();
  const load = useLoad(fetchRoomsGet, { organizationId: organization.id });
  const rooms = useSelectorRoomsByOrganizationIdInRouteAssignedLast();

  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Rooms' })} />
      <PageLadder
        load={load}
        record={rooms}
        hasAccess={hasMembershipRoleRoomsAccess(roleType, organization)}
        failedText={intl.formatMessage({
          id: 'suite-page-organization-bookings-calendar-get-failure',
          defaultMessage: "Couldn't show rooms. Check the internet and try again.",
        })}
      >
        {() =>
          rooms.length ? (
            <CalendarDay membership={membership} organization={organization} rooms={rooms} />
          ) : (
            <PageBodyNoRooms membership={membership} organizationId={organization.id} />
          )
        }
      </PageLadder>
    </>
  );
}
