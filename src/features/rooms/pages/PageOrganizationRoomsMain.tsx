import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { fetchRoomsGet } from '@/data/calls/fetchRoomsGet';
import { hasMembershipRoleRoomsAccess } from '@/data/helpers/access';
import { usePlace } from '@/data/hooks/place';
import { useLoad } from '@/data/hooks/useLoad';
import {
  useSelectorRoomsByOrganizationIdInProps,
  useSelectorRoomsByOrganizationIdInRouteAssignedLast,
} from '@/data/selectors/rooms';
import { useRouteDate } from '@/features/bookings/sections/useRouteDate';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { useFindButtons } from '@/ui/headers/useFindButtons';
import { pageLink } from '@/ui/navigation/pageLink';
import { PageLadder } from '@/ui/pages/PageLadder';
import { CalendarDay } from '../calendar/CalendarDay';
import { PageBodyNoRooms } from '../calendar/PageBodyNoRooms';

/** A day of all rooms of a location. */
export default function PageOrganizationRoomsMain() {
  useTrackAmplitudePageOpenEvent('Rooms Opened');
  const intl = useIntl();
  const { organization, membership, roleType } = usePlace();
  const hasAccess = hasMembershipRoleRoomsAccess(roleType, organization);
  const load = useLoad(fetchRoomsGet, { organizationId: organization.id });
  const hasRooms = useSelectorRoomsByOrganizationIdInProps({ organizationId: organization.id }).length > 0;
  const rooms = useSelectorRoomsByOrganizationIdInRouteAssignedLast(useRouteDate());
  const findButtons = useFindButtons(rooms, (roomId) =>
    pageLink('/suite/organizations/:organizationId/rooms/:roomId', { organizationId: organization.id, roomId }),
  );

  return (
    <>
      <HeaderForPages
        titleText={intl.formatMessage({ defaultMessage: 'Rooms' })}
        rightButtons={hasAccess ? findButtons : []}
      />
      <PageLadder
        load={load}
        record={rooms}
        hasAccess={hasAccess}
        failedText={intl.formatMessage({
          id: 'suite-page-organization-bookings-calendar-get-failure',
          defaultMessage: "Couldn't show rooms. Check the internet and try again.",
        })}
      >
        {() =>
          hasRooms ? (
            <CalendarDay membership={membership} organization={organization} rooms={rooms} />
          ) : (
            <PageBodyNoRooms membership={membership} organizationId={organization.id} />
          )
        }
      </PageLadder>
    </>
  );
}
